namespace Game.Services;

/// <summary>The offer of a summon for watching a video. Both texts are shown as they are.</summary>
public sealed class UIVideoSummonPopupModel(int adID, string desc, Action<bool, object?> onPlayAdDone, object? userData = null)
    : VideoOfferModel(adID, desc, onPlayAdDone, userData)
{
    public int SummonPropType { get; init; }
    public int SummonTimes { get; init; }
    public string Desc_1 { get; init; } = "";
}
