namespace Game.Battle;

/// <summary>The saved skills of the main role.</summary>
public sealed partial class RTSSkillSlotData : ArchivesModelBase
{
    public partial KwdList<SkillSlot> Slots { get; set; }

    /// <summary>The skills that other features granted, in the order they came.</summary>
    public partial KwdList<int> SystemSkillIds { get; set; }
}
