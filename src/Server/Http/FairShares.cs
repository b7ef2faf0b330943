using System.Net;
using System.Net.Sockets;
using System.Threading.RateLimiting;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Http;
using Microsoft.AspNetCore.HttpOverrides;
using Microsoft.Extensions.DependencyInjection;

namespace Server.Http;

/// <summary>What one address may ask of a shared server: so many requests a second, and so many logins a minute.</summary>
public static class FairShares
{
    public const int LoginMessagesAMinute = 60;

    // A player's game sends one in a second or two, and some dozens when it starts.
    private const int RequestsASecond = 50;
    private const int Waiting = 500;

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
    }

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
