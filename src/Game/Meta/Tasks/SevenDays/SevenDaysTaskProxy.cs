namespace Game.Meta;

public sealed class SevenDaysTaskProxy : ArchiveStore<SevenDaysTaskProxy, RTSSevenDaysTaskData>
{
    public bool GetProgressAwardCollectStatus(int progressID) => Data.ProgressAwardCollectStatus.GetValueOrDefault(progressID);

    public void ModifyProgressAwardCollectStatus(int progressID, bool alreadyCollected) =>
        Data.ProgressAwardCollectStatus[progressID] = alreadyCollected;

    /// <summary>The first start counts for ever, unless a wrong clock has made it.</summary>
    public void SetSystemOpenTime(long timeStamp)
    {
        if (Data.SystemOpenTime < 1 || WrongClock.HasBegun(Data.SystemOpenTime))
        {
            Data.SystemOpenTime = timeStamp;
        }
    }
}
