namespace Game.Players;

/// <summary>The saved title awards.</summary>
public sealed partial class RTSTitleData : ArchivesModelBase
{
    /// <summary>By title id: 1 once the award was taken.</summary>
    public partial KwdDictionary<int, int> Award { get; set; }
}
