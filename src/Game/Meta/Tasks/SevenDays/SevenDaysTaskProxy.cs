namespace Game.Meta;

public sealed class SevenDaysTaskProxy : ArchiveStore<SevenDaysTaskProxy, RTSSevenDaysTaskData>
{
    public bool GetProgressAwardCollectStatus(int progressID) => Data.ProgressAwardCollectStatus.GetValueOrDefault(progressID);

    public void ModifyProgressAwardCollectStatus(int progressID, bool alreadyCollected) =>
        Data.ProgressAwardCollectStatus[progressID] = alreadyCollected;

    /// <summary>The first start counts for ever.</summary>
    public void SetSystemOpenTime(long timeStamp)
    {
        if (Data.SystemOpenTime < 1)
        {
            Data.SystemOpenTime = timeStamp;
        }
    }
}
