namespace Game.Save;

/// <summary>Hears what happens to the connection with the archive service, on the main thread.</summary>
public interface IWebSocketActionListener
{
    void OnOpen();

    void OnMessageReceived(string message)
    {
    }

    void OnMessageReceived(byte[] data)
    {
    }

    void OnClosed(int code, string message);

    /// <summary>The code is the HTTP status with which the server met the connection, or -1 without one.</summary>
    void OnError(int code, string ex);
}
