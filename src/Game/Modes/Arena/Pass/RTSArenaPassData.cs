namespace Game.Modes.Arena;

/// <summary>Every period of the arena pass that the player has been in.</summary>
public sealed partial class RTSArenaPassData : ArchivesModelBase
{
    /// <summary>The midnight before the arena opened for the player; 0 until then.</summary>
    public partial long SystemTimestamp { get; set; }

    public partial KwdDictionary<string, ArenaPassData> PassDatas { get; set; }
}
