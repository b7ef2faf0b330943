/*
 * Builds the service container once and then turns each request into a reply. The constructor
 * registers the marked services, the game APIs and the message handlers as singletons, which are
 * made when first asked for. Handle wraps Route, which checks the size of the body and picks an
 * endpoint by path; whatever is thrown on the way becomes an error reply. Dispose ends the
 * services too, so requests must be over by then.
 */
using System.Net;
using Microsoft.Extensions.DependencyInjection;
using Server.Api;
using Server.Archive;
using Server.Clock;
using Server.Content;
using Server.Http;
using Server.Messages;
using Server.Storage;

namespace Server;

/// <summary>The whole server without its socket: takes a request, gives the reply. Safe to call from many threads.</summary>
public sealed class Backend : IDisposable
{
    /// <summary>The largest body accepted; a late-game save takes a small part of it.</summary>
    public const int MaxBodyBytes = 8 * 1024 * 1024;

    /// <summary>
    /// The attribute alone gets a class registered; it is not inherited, so a derived class needs
    /// its own.
    /// </summary>
    private static readonly Type[] ServiceTypes =
        [.. typeof(Backend).Assembly.GetTypes().Where(type => type.IsDefined(typeof(ServiceAttribute), inherit: false))];

    private readonly ServerOptions _options;
    private readonly ServiceProvider _services;

    public Backend(ServerOptions options)
    {
        _options = options;
        var services = new ServiceCollection().AddSingleton(options).AddSingleton(TellTime);
        foreach (var type in ServiceTypes.Concat(ApiEndpoint.Apis.Values).Concat(MessageEndpoint.Handlers.Values))
        {
            // One instance serves all requests, so its fields must bear use from several threads
            // at once.
            services.AddSingleton(type);
        }

        _services = services.BuildServiceProvider();
    }

    public T Get<T>()
        where T : notnull => _services.GetRequiredService<T>();

    public ServerReply Handle(ServerRequest request)
    {
        try
        {
            return Route(request);
        }
        catch (RefusedException refusal)
        {
            return ServerReply.Error(refusal.Status, refusal.Message);
        }
        catch (Exception error)
        {
            // A refusal's message goes to the client, but the details of an unexpected error go
            // only to the log.
            _options.LogError($"The server failed to answer {request.Path}: {error}");
            return ServerReply.Error(HttpStatusCode.InternalServerError, "The server failed; see its log.");
        }
    }

    public void Dispose() => _services.Dispose();

    // A machine that serves others keeps its clock right by itself; a player's own may have an empty battery.
    private static TimeProvider TellTime(IServiceProvider services) =>
        services.GetRequiredService<ServerOptions>() is var options && options.IsShared
            ? options.Clock
            : new SteadyClock(options.Clock, services.GetRequiredService<Database>());

    private ServerReply Route(ServerRequest request)
    {
        if (request.Body.Length > MaxBodyBytes)
        {
            return ServerReply.TooLarge;
        }

        // The exact paths are tried before the prefixes, and a game path must have a slash after
        // its prefix.
        return request.Path switch
        {
            ArchiveService.ReadPath => Get<ArchiveReadEndpoint>().Handle(request),
            Routes.Login or Routes.Chat => Get<MessageEndpoint>().Handle(request),
            Routes.ClientInfo => ClientInfoEndpoint.Handle(request),
            var path when path.StartsWith(Routes.Game + "/", StringComparison.Ordinal) => Get<ApiEndpoint>().Handle(request),
            var path when path.StartsWith(Routes.Content, StringComparison.Ordinal) => Get<ContentEndpoint>().Handle(request),
            _ => ServerReply.Error(HttpStatusCode.NotFound, "Nothing lives at this address."),
        };
    }
}
