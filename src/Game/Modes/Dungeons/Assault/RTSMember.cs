public sealed partial class RTSMember : ArchivesModelBase
{
    public partial int ID { get; set; }
    public partial bool IsDead { get; set; }
}
