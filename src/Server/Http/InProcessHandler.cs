/*
 * Turns each client request into a ServerRequest, hands it to the backend and wraps the reply as
 * an HTTP response, with no socket between. The response's date comes from the backend's own
 * TimeProvider, so a client that reads it follows the backend's clock.
 */
using System.Net.Http.Headers;

namespace Server.Http;

/// <summary>Answers an HTTP client straight from a backend, on the calling thread, for runs that must be repeatable.</summary>
public sealed class InProcessHandler(Backend backend) : HttpMessageHandler
{
    protected override async Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancellationToken)
    {
        var address = request.RequestUri!;
        var body = request.Content is null ? [] : await request.Content.ReadAsByteArrayAsync(cancellationToken).ConfigureAwait(false);
        var origin = address.GetLeftPart(UriPartial.Authority);
        // The path is unescaped here, whereas the query is passed on still escaped, as
        // ServerRequest expects.
        var path = Uri.UnescapeDataString(address.AbsolutePath);
        var reply = backend.Handle(new ServerRequest(origin, path, address.Query.TrimStart('?'), body, Header));
        var response = new HttpResponseMessage(reply.Status)
        {
            Content = new ByteArrayContent(reply.Body) { Headers = { ContentType = MediaTypeHeaderValue.Parse(reply.ContentType) } },
            Headers = { Date = backend.Get<TimeProvider>().GetUtcNow() },
        };
        if (reply.Failure is { } reason)
        {
            response.Headers.Add(ArchiveService.ErrorHeader, reason);
        }

        return response;

        // NonValidated reads the values as they were set, without parsing them. Content headers
        // are kept apart by HttpClient, so asking for one of those gives an empty text.
        string Header(string name) =>
            request.Headers.NonValidated.TryGetValues(name, out var values) ? values.First() : "";
    }
}
