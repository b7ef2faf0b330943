using System.Net;
using System.Net.Sockets;
using System.Threading.RateLimiting;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Http;
using Microsoft.AspNetCore.HttpOverrides;
using Microsoft.Extensions.DependencyInjection;

namespace Server.Http;

/// <summary>What one address may ask of a shared server: so many requests a second, so many logins a minute and so much to keep.</summary>
public static class FairShares
{
    public const int LoginMessagesAMinute = 60;

    // A player's game sends one in a second or two, and some dozens when it starts.
    private const int RequestsASecond = 50;
    private const int Waiting = 500;

    // A player's save takes some 30 kilobytes, and is sent every two minutes and after each deal.
    private const int StoredKilobytes = 10 * 1024;
    private const int StoredKilobytesASecond = 100;

    private static readonly string SavePath = $"{Routes.Game}/saverecord";

    public static void Add(IServiceCollection services) => services.AddRateLimiter(options =>
    {
        options.RejectionStatusCode = (int)HttpStatusCode.TooManyRequests;
        options.GlobalLimiter = PartitionedRateLimiter.CreateChained(
            PartitionedRateLimiter.Create<HttpContext, string>(RequestsOf),
            PartitionedRateLimiter.Create<HttpContext, string>(LoginsOf));
    });

    public static void Use(WebApplication app)
    {
        // Behind a proxy on this machine every guest would else seem to come from there.
        app.UseForwardedHeaders(
            new ForwardedHeadersOptions { ForwardedHeaders = ForwardedHeaders.XForwardedFor | ForwardedHeaders.XForwardedProto });
        app.UseRateLimiter();

        var storing = PartitionedRateLimiter.Create<HttpContext, string>(StoredBy);
        app.Lifetime.ApplicationStopped.Register(storing.Dispose);
        app.Use(async (context, next) =>
        {
            if (context.Request.Path == SavePath && !MayStore(storing, context))
            {
                context.Response.StatusCode = (int)HttpStatusCode.TooManyRequests;
                return;
            }

            await next(context);
        });
    }

    private static bool MayStore(PartitionedRateLimiter<HttpContext> storing, HttpContext context)
    {
        var kilobytes = (context.Request.ContentLength ?? 0) / 1024;
        if (kilobytes > StoredKilobytes)
        {
            return false;
        }

        using var lease = storing.AttemptAcquire(context, (int)kilobytes);
        return lease.IsAcquired;
    }

    private static RateLimitPartition<string> StoredBy(HttpContext context) =>
        RateLimitPartition.GetTokenBucketLimiter(AddressOf(context), _ => new TokenBucketRateLimiterOptions
        {
            TokenLimit = StoredKilobytes,
            TokensPerPeriod = StoredKilobytesASecond,
            ReplenishmentPeriod = TimeSpan.FromSeconds(1),
        });

    private static RateLimitPartition<string> LoginsOf(HttpContext context) => context.Request.Path != Routes.Login
        ? RateLimitPartition.GetNoLimiter("")
        : RateLimitPartition.GetFixedWindowLimiter(
            AddressOf(context),
            _ => new FixedWindowRateLimiterOptions { PermitLimit = LoginMessagesAMinute, Window = TimeSpan.FromMinutes(1) });

    // The archive's sockets stay open, and are one for each player anyway.
    private static RateLimitPartition<string> RequestsOf(HttpContext context) => context.Request.Path == ArchiveService.SocketPath
        ? RateLimitPartition.GetNoLimiter("")
        : RateLimitPartition.GetTokenBucketLimiter(AddressOf(context), _ => new TokenBucketRateLimiterOptions
        {
            TokenLimit = RequestsASecond,
            TokensPerPeriod = RequestsASecond / 10,
            ReplenishmentPeriod = TimeSpan.FromSeconds(0.1),
            QueueLimit = Waiting,
        });

    // The last half of an IPv6 address is its guest's to choose.
    private static string AddressOf(HttpContext context) =>
        context.Connection.RemoteIpAddress is { AddressFamily: AddressFamily.InterNetworkV6, IsIPv4MappedToIPv6: false } address
            ? Convert.ToHexString(address.GetAddressBytes(), 0, 8)
            : $"{context.Connection.RemoteIpAddress?.MapToIPv4()}";
}
