namespace Game.Save;

// What the cloud-save SDK reports of its connection. The game loads and saves through its own server and does not start that SDK.
public sealed partial class RTSManager
{
    public void OnClosed(int code, string message) => EndConnecting(ArchiveState.Closed);

    public void OnError(int code, Exception? ex) => EndConnecting(ArchiveState.Error);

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
