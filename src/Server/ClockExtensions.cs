/*
 * Cuts a clock's UTC time to whole seconds since 1970.
 */
namespace Server;

public static class ClockExtensions
{
    public static long UnixSeconds(this TimeProvider clock) => clock.GetUtcNow().ToUnixTimeSeconds();
}
