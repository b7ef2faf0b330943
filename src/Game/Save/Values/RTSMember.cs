namespace Game.Save;

/// <summary>One role of a battle team.</summary>
public sealed partial class RTSMember : ArchivesModelBase
{
    public partial int ID { get; set; }
    public partial bool IsDead { get; set; }
}
