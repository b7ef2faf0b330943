namespace Game.Battle;

/// <summary>One kind of floating box, as a row of its table.</summary>
[Table("fly_box_res")]
public sealed record FloatageEntity(
    [Field("Boxtype")] int type,
    [Field("BoxRes")] string res,
    [Field("BoxIcon")] string icon,
    [Field("Boxkey1")] string title,
    [Field("Boxkey2")] string desc,
    [Field("AdvertisementID")] int adverId)
{
    private const int Gold = 1;
    private const int Diamonds = 2;
    private const int Buff = 3;

    /// <summary>The drop that the current main-line level has for this kind; below 1 for none.</summary>
    public int DropID => TableDatas.GetRow("level", LevelHelper.GetInstance().CurrentEpisodeIDOfMainType).Int(type switch
    {
        Gold => "GlodDrop",
        Diamonds => "DiamondDrop",
        _ => "BuffDrop",
    });

    /// <summary>The amount of a trial roll, for the offer; the reward itself is rolled anew.</summary>
    public string? DescribeAmount()
    {
        if (DropID < 1 || DropSystem.GetInstance().GetDropResult(DropID).Items is not [var item, ..])
        {
            return null;
        }

        return type switch
        {
            Gold => DropOutput.IdleGoldOf(item).ToString(),
            Buff => $"{Rows<DropBuffRow>.Find(item.ID)?.Seconds / TimeHelper.SecondsPerMinute}min",
            _ => $"{item.Count}",
        };
    }
}
