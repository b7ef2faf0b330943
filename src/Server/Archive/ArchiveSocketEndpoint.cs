/*
 * Turns an HTTP request into an archive connection and stays with it until it ends. Serve checks
 * signature and login, claims the user's single place in ArchiveConnections, and only then accepts
 * the websocket, because a refusal by status code is no longer possible afterwards. The connection
 * calls Answer for each decoded request, and the place is given up at the end.
 */
using System.Net;
using System.Net.WebSockets;
using com.archive.pb;
using Microsoft.AspNetCore.Http;
using Microsoft.Extensions.DependencyInjection;
using Microsoft.Extensions.Hosting;
using Server.Http;

namespace Server.Archive;

/// <summary>The websocket of the archive service: admits a device by the signed query of its address, and answers its requests.</summary>
[Service]
public sealed class ArchiveSocketEndpoint(
    ArchiveGate gate, ArchiveKey key, ArchiveStore store, ArchiveConnections connections, ServerOptions options)
{
    private const string Failure = "1";

    public async Task Serve(HttpContext context)
    {
        string Query(string name) => context.Request.Query[name].ToString();

        var (id, deviceId, sign) = (Query("id"), Query("device_id"), Query("sign"));
        var proof = context.Request.Headers[SessionProof.Header].ToString();
        // The signature is checked first, as UserOf uses up the login's proof.
        if (!gate.IsSigned(sign, Query("app_id"), id, deviceId) || gate.UserOf(id, sign, proof) is not { } userId)
        {
            context.Response.StatusCode = (int)HttpStatusCode.Forbidden;
            return;
        }

        var connection = new ArchiveConnection(userId, deviceId, key.Unwrap(Query("aes_key")), request => Answer(userId, request));
        // Only the exact text "True" counts as force. The same device gets in without it.
        if (!connections.TryEnter(connection, force: Query("is_force") == bool.TrueString))
        {
            context.Response.StatusCode = ArchiveService.UserIsElsewhere;
            return;
        }

        var stopping = context.RequestServices.GetRequiredService<IHostApplicationLifetime>().ApplicationStopping;
        try
        {
            using var socket = await context.WebSockets.AcceptWebSocketAsync();
            await connection.Serve(socket, stopping);
        }
        catch (Exception error) when (error is WebSocketException or OperationCanceledException or TimeoutException)
        {
            // The device has gone without a word, or the server stops; the device sends again what was not answered.
        }
        finally
        {
            // Removes the entry only if it is still this connection's, so one that was sent out
            // does not evict its successor.
            connections.Leave(connection);
        }
    }

    private Response Answer(long userId, Request request)
    {
        // A single READ row makes the whole reply a READ. With SAVE "a.b" and READ "a", the change
        // is applied first and the data then holds root "a" with the new "b".
        var roots = request.row.Where(row => row.type == OperateType.READ).Select(row => row.key).ToList();
        var type = roots.Count > 0 ? OperateType.READ : OperateType.SAVE;
        var response = new Response { id = request.id, type = type, code = Response.Success };
        try
        {
            store.Apply(userId, request.row);
            response.data = roots.Count > 0 ? ArchiveStore.TextOf(store.Read(userId, roots)) : "";
        }
        catch (RefusedException)
        {
            response.code = Failure;
        }
        catch (Exception error)
        {
            // A failed request costs only its own reply: the error is logged, the device gets the
            // failure code, and the connection goes on.
            options.LogError($"The server failed to answer an archive request: {error}");
            response.code = Failure;
        }

        return response;
    }
}
