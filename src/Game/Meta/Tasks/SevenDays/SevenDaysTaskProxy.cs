namespace Game.Meta;

public sealed class SevenDaysTaskProxy : ArchiveStore<SevenDaysTaskProxy, RTSSevenDaysTaskData>
{
    public bool GetProgressAwardCollectStatus(int progressID) => Data.ProgressAwardCollectStatus.GetValueOrDefault(progressID);

    /// <summary>The first start counts for ever.</summary>
    public void SetSystemOpenTime(long timeStamp)
    {
        if (Data.SystemOpenTime < 1)
        {
            Data.SystemOpenTime = timeStamp;
        }
    }
}
