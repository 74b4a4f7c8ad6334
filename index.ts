// The order matters: a notification may start the app with no screen, so its task comes before the router.
import '@/core/notifications/setUp';
import '@/shell/start';
