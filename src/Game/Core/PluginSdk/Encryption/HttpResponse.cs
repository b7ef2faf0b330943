namespace VURUD.Plugin.Encrypt;

/// <summary>The application service's reply to a key exchange.</summary>
/// <param name="code">0 for success.</param>
/// <param name="data">The session key, encrypted for the key pair that asked.</param>
public sealed record HttpResponse(int code, string? message, string? data);
