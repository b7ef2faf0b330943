/*
 * Builds a web application around a backend: sockets on the archive path go to the archive
 * endpoint, and everything else is read whole and answered by the backend. The caller configures
 * the builder, for instance with its addresses, and starts the application that it gets back. A
 * shared server also passes each request through the limits of FairShares first.
 */
using System.Buffers;
using System.Net;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Hosting;
using Microsoft.AspNetCore.Http;
using Server.Archive;

namespace Server.Http;

/// <summary>Puts a backend on a socket.</summary>
public static class KestrelHost
{
    private static readonly TimeSpan PingInterval = TimeSpan.FromSeconds(10);
    private static readonly TimeSpan PingPatience = TimeSpan.FromSeconds(20);

    public static WebApplication Build(Backend backend, Action<WebApplicationBuilder> configure)
    {
        var builder = WebApplication.CreateEmptyBuilder(new WebApplicationOptions());
        builder.WebHost.UseKestrelCore();
        configure(builder);
        var isShared = backend.Get<ServerOptions>().IsShared;
        // The limiter's services must be registered before Build, and its middleware added after
        // it, hence two checks of the same flag.
        if (isShared)
        {
            FairShares.Add(builder.Services);
        }

        var app = builder.Build();
        if (isShared)
        {
            // Middleware runs in the order in which it is added, so the limits must come before
            // the handler below, which ends the pipeline.
            FairShares.Use(app);
        }

        app.UseWebSockets(new WebSocketOptions { KeepAliveInterval = PingInterval, KeepAliveTimeout = PingPatience });
        app.Run(async context =>
        {
            if (context.WebSockets.IsWebSocketRequest && context.Request.Path == ArchiveService.SocketPath)
            {
                await backend.Get<ArchiveSocketEndpoint>().Serve(context);
                return;
            }

            var reply = await Answer(backend, context.Request);
            context.Response.StatusCode = (int)reply.Status;
            context.Response.ContentType = reply.ContentType;
            context.Response.ContentLength = reply.Body.Length;
            if (reply.Failure is { } reason)
            {
                context.Response.Headers[ArchiveService.ErrorHeader] = reason;
            }

            await context.Response.Body.WriteAsync(reply.Body);
        });
        return app;
    }

    private static async Task<ServerReply> Answer(Backend backend, HttpRequest request)
    {
        // Checked before a buffer is rented, so the stated length cannot demand a huge one. A
        // missing length compares as false and goes on to the next check.
        if (request.ContentLength > Backend.MaxBodyBytes)
        {
            return ServerReply.TooLarge;
        }

        // A chunked body states no length, and the buffer below is sized by it. A request with
        // neither header has no body and counts as length 0.
        if (request.ContentLength is null && request.Headers.TransferEncoding.Count > 0)
        {
            return ServerReply.Error(HttpStatusCode.LengthRequired, "The request must state its length.");
        }

        var length = (int)(request.ContentLength ?? 0);
        var buffer = ArrayPool<byte>.Shared.Rent(length);
        try
        {
            // The pool may hand out a longer array with old bytes in it, so only the first part,
            // exactly as long as the body, is passed on.
            var body = buffer.AsMemory(0, length);
            // Throws EndOfStreamException, which is an IOException, if the body ends before its
            // stated length; the catch below turns that into a 400.
            await request.Body.ReadExactlyAsync(body);
            var query = request.QueryString.Value?.TrimStart('?') ?? "";
            return backend.Handle(new ServerRequest(
                $"{request.Scheme}://{request.Host}", request.Path.Value ?? "", query, body,
                name => request.Headers[name].FirstOrDefault() ?? ""));
        }
        catch (IOException)
        {
            return ServerReply.Error(HttpStatusCode.BadRequest, "The request was cut short.");
        }
        finally
        {
            // The array may be rented again at once, so nothing that the backend keeps may still
            // point into the body.
            ArrayPool<byte>.Shared.Return(buffer);
        }
    }
}
