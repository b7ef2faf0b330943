namespace Game.Meta;

/// <summary>One place in a currency shop, with the wares that may stand there.</summary>
[Table("activity_newshopshelves")]
public sealed record PVPShelvesInfo(
    string Id,
    [Field("ActivityType")] PVPActivityShopType actType,
    [Field("ShelvesNum")] int number,
    [Field("WareIDs")] string[] wareIds,
    int[] wareWeights,
    [Field("FreshType")] PVPShelvesInfo.RefreshType refreshType,
    int ShowCondition = 0)
{
    public enum RefreshType
    {
        Unkonw = 0,
        Activity = 1,
        Cooldown = 2,

        /// <summary>Offers its wares one after the other instead of drawing one.</summary>
        Sequence = 3,
    }

    public bool IsOpen => ShowCondition < 1 || LevelHelper.GetInstance().MaxEpisodeIDOfMainType >= ShowCondition;
}
