namespace Game.Modes.Dungeons;

public sealed partial class RTSDungeon : ArchivesModelBase
{
    /// <summary>The highest level number cleared, by level type.</summary>
    public partial KwdDictionary<int, int> Data { get; set; }
}
