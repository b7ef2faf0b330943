namespace Server.Http;

/// <summary>One HTTP request, however it arrived. The body is only valid until the reply is given.</summary>
/// <param name="Origin">Scheme, host and port as the client wrote them.</param>
/// <param name="Query">The text after "?", still escaped.</param>
/// <param name="Header">Gives the first value of a header, or an empty text.</param>
public sealed record ServerRequest(string Origin, string Path, string Query, ReadOnlyMemory<byte> Body, Func<string, string> Header);
