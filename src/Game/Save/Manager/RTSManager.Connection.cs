namespace Game.Save;

// What the archive SDK would report to the game, which loads and saves through its own server and does not start the SDK.
public sealed partial class RTSManager : IWebSocketActionListener, IKWDGetArchiveListener
{
    public void OnClosed(int code, string message) => EndConnecting(ArchiveState.Closed);

    public void OnError(int code, string ex) => EndConnecting(ArchiveState.Error);

    public void OnGetArchiveSuccess(Dictionary<string, string> archive) =>
        throw new NotSupportedException("The game does not play from the archive SDK's values.");

    public void OnGetArchiveFail(ArchiveFail archiveFail, string errorMsg)
    {
        DebugLog.Error($"OnGetArchiveFail Error archiveFail: {archiveFail} errorMsg: {errorMsg}");
        AbandonLoad();
        _listeners?.Invoke(ArchiveState.Failed);
    }

    private void EndConnecting(int state)
    {
        IsConnecting = false;
        _listeners?.Invoke(state);
    }
}
