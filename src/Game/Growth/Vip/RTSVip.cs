public sealed partial class RTSVip : ArchivesModelBase
{
    public partial long Day28_ReceivedDay { get; set; }
    public partial long Day28_VaildDay { get; set; }
}
