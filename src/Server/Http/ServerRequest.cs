namespace Server.Http;

/// <summary>One HTTP request, however it arrived. The body is only valid until the reply is given.</summary>
/// <param name="Origin">Scheme, host and port as the client wrote them.</param>
/// <param name="Query">The text after "?", still escaped.</param>
public sealed record ServerRequest(string Origin, string Path, string Query, ReadOnlyMemory<byte> Body, string SessionProof);
