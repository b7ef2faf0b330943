namespace Game.Rewards;

/// <summary>The saved state of one prop.</summary>
public sealed partial class RTSPropsItemData : ArchivesModelBase
{
    public partial int PropID { get; set; }

    public partial int PropLevel { get; set; }

    /// <summary>Copies held and not yet spent.</summary>
    public partial int PropCount { get; set; }
}
