namespace Game.Events.Sheep;

/// <summary>The heaps that have been begun and not finished.</summary>
public sealed partial class RTSSheep : ArchivesModelBase
{
    public partial int CurrnetLevelId { get; set; } = -1;
    public partial KwdDictionary<int, RTSSheepLevel> LevelDatas { get; set; }
}
