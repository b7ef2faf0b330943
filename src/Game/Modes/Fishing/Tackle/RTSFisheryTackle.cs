namespace Game.Modes.Fishing;

/// <summary>Reforged bonuses by tackle type, each a row of "fish_forge" with its rolled value.</summary>
public sealed partial class RTSFisheryTackle : ArchivesModelBase
{
    public partial KwdDictionary<int, KwdList<RTSIntFloat>> PendingReforgeAttr { get; set; }
    public partial KwdDictionary<int, KwdList<RTSIntFloat>> EffectiveReforgeAttr { get; set; }
}
