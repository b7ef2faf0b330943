/*
 * Takes a request through its checks and on to the class that serves its name. The checks run in
 * order: known name, signature over the fields, current session with a valid proof, unused request
 * number. The first to fail ends the request with its own status, except that an API may supply
 * its own reply for an ended session. What passes goes to KeyedAnswers with the session's user id.
 */
using System.Net;
using System.Reflection;
using System.Text;
using Microsoft.Extensions.DependencyInjection;
using Server.Accounts;
using Server.Http;

namespace Server.Api;

/// <summary>The gate of the game API: a request reaches its class only when it is signed, belongs to a login and is new.</summary>
[Service]
public sealed class ApiEndpoint(ServerOptions options, Sessions sessions, KeyedAnswers answers, IServiceProvider services)
{
    /// <summary>
    /// Two classes with the same name make ToDictionary throw, so names must be unique.
    /// </summary>
    internal static readonly Dictionary<string, Type> Apis = typeof(ApiEndpoint).Assembly.GetTypes()
        .Where(type => type.IsDefined(typeof(ApiAttribute)))
        .ToDictionary(type => type.GetCustomAttribute<ApiAttribute>()!.Name);

    public ServerReply Handle(ServerRequest request)
    {
        var name = request.Path[(Routes.Game.Length + 1)..];
        if (!Apis.TryGetValue(name, out var type))
        {
            throw new RefusedException("There is no such API.", HttpStatusCode.NotFound);
        }

        var fields = FormFields.Parse(request.Body.IsEmpty ? Encoding.UTF8.GetBytes(request.Query) : request.Body.Span);
        var signature = fields.GetValueOrDefault(RequestSignature.Field, "");
        if (!options.SigningSecrets.Any(secret => Secrets.AreEqual(signature, RequestSignature.Compute(fields, secret))))
        {
            throw new RefusedException("The signature is missing or wrong.", HttpStatusCode.Forbidden);
        }

        var api = (IGameApi)services.GetRequiredService(type);
        var session = sessions.Find(fields.GetValueOrDefault("uid", ""));
        if (session is null
            || !SessionProof.TryVerify(request.Header(SessionProof.Header), session.Token, name, signature, out var sequence))
        {
            return api.SessionEndedReply is { } reply
                ? ServerReply.Json(reply)
                : throw new RefusedException("The request does not belong to a current login.", HttpStatusCode.Unauthorized);
        }

        // Comes after the proof, so a request that fails it uses up no number.
        if (!session.TryUse(sequence))
        {
            throw new RefusedException("This request has been sent before.", HttpStatusCode.Conflict);
        }

        return answers.Answer(name, new ApiCall(session.UserId, fields), api);
    }
}
