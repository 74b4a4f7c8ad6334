import { View } from 'react-native';
import Svg, { Circle, Path } from 'react-native-svg';
import { ICON_STROKE, ICON_VIEWBOX, ICONS, type IconDef, type IconName } from './icons';

interface IconProps {
  name?: IconName;
  /** A drawing from outside the table. Wins over `name`. */
  def?: IconDef;
  size?: number;
  color: string;
  /** Without one the icon is decorative, and the control around it carries the name. */
  label?: string;
  /** Fills an outline drawing: the solid star, the solid heart. */
  preenchido?: boolean;
  strokeWidth?: number;
}

export function Icon({
  name,
  def,
  size = 20,
  color,
  label,
  preenchido,
  strokeWidth = ICON_STROKE,
}: IconProps) {
  const drawing = def ?? (name && ICONS[name]);
  if (!drawing) return null;
  const isFilled = drawing.cheio || preenchido === true;

  return (
    <View {...(label ? { accessible: true, role: 'img', 'aria-label': label } : { 'aria-hidden': true })}>
      <Svg
        width={size}
        height={size}
        viewBox={ICON_VIEWBOX}
        fill={isFilled ? color : 'none'}
        stroke={isFilled ? 'none' : color}
        strokeWidth={strokeWidth}
        strokeLinecap="round"
        strokeLinejoin="round"
      >
        {drawing.el.map((element) =>
          element.t === 'path' ? (
            <Path key={element.d} d={element.d} />
          ) : (
            <Circle
              key={`${element.cx},${element.cy},${element.r}`}
              cx={element.cx}
              cy={element.cy}
              r={element.r}
            />
          ),
        )}
      </Svg>
    </View>
  );
}
