namespace Engine.Net;

/// <summary>How a <see cref="WebRequest"/> stands.</summary>
public enum WebResult
{
    InProgress,
    Success,

    /// <summary>No whole reply came: refused, cut short, timed out or abandoned.</summary>
    ConnectionError,

    /// <summary>The reply has a status of 400 or above, or the local file does not exist.</summary>
    ProtocolError,

    /// <summary>A local file could not be read or written.</summary>
    DataProcessingError,
}
