namespace Game.Modes.Fishing;

/// <summary>The days of the deckhand's card, whose end also ends the fishing.</summary>
public sealed class FishProxyData(RTSFishVip data) : IVipProxyData
{
    public long Day28_VaildDay { get => data.Day28_VaildDay2; set => data.Day28_VaildDay2 = value; }

    public long Day28_ReceivedDay { get => data.Day28_ReceivedDay2; set => data.Day28_ReceivedDay2 = value; }

    public void OnBuffRemoved() => MSG_FISHING_AUTO_PLAY_SWITCH.Post(false);
}
