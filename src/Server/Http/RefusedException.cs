using System.Net;

namespace Server.Http;

/// <summary>Ends a request that does not fit; the client gets the status and the reason, and an open transaction is undone.</summary>
public sealed class RefusedException(string reason, HttpStatusCode status = HttpStatusCode.BadRequest) : Exception(reason)
{
    public HttpStatusCode Status { get; } = status;
}
