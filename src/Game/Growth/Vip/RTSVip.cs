namespace Game.Growth;

public sealed partial class RTSVip : ArchivesModelBase, IGiftDays
{
    public partial long Day28_ReceivedDay { get; set; }
    public partial long Day28_VaildDay { get; set; }

    long IGiftDays.ValidDay { get => Day28_VaildDay; set => Day28_VaildDay = value; }

    long IGiftDays.ReceiveDay { get => Day28_ReceivedDay; set => Day28_ReceivedDay = value; }
}
