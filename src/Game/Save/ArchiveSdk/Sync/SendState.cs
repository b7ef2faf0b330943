namespace Game.Save;

/// <summary>What keeps the next batch back. Any thread may read and write the flags.</summary>
public static class SendState
{
    private static readonly Lock Gate = new();
    private static volatile bool _readingDB;
    private static volatile bool _sendingData;
    private static volatile bool _wsConnectSuccess;

    static SendState() => Stage.Resetting += static () => ReadingDB = SendingData = WsConnectSuccess = false;

    /// <summary>A batch is being read from the log.</summary>
    public static bool ReadingDB { get => _readingDB; set => _readingDB = value; }

    /// <summary>A request has not been answered yet.</summary>
    public static bool SendingData { get => _sendingData; set => _sendingData = value; }

    public static bool WsConnectSuccess { get => _wsConnectSuccess; set => _wsConnectSuccess = value; }

    public static bool SendDataAvailable()
    {
        KwdArchiveLogger.Log($"SendingData:{SendingData} WsConnectSuccess:{WsConnectSuccess} ReadingDB:{ReadingDB}");
        return !SendingData && WsConnectSuccess && !ReadingDB;
    }

    /// <summary>Sets <see cref="ReadingDB"/> if a batch can be sent; of two callers at once, one succeeds.</summary>
    public static bool TryStartReading()
    {
        lock (Gate)
        {
            return SendDataAvailable() && (ReadingDB = true);
        }
    }
}
