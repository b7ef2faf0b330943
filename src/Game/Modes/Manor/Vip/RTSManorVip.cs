namespace Game.Modes.Manor;

/// <summary>The last day on which the membership counts, and the last whose gift was collected.</summary>
public sealed partial class RTSManorVip : ArchivesModelBase, IGiftDays
{
    public partial long Day28_VaildDay { get; set; }

    public partial long Day28_ReceivedDay { get; set; }

    long IGiftDays.ValidDay { get => Day28_VaildDay; set => Day28_VaildDay = value; }

    long IGiftDays.ReceiveDay { get => Day28_ReceivedDay; set => Day28_ReceivedDay = value; }
}
