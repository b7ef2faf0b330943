namespace Game.Services;

/// <summary>The offer of a summon for watching a video. Both texts are shown as they are.</summary>
public sealed class UIVideoSummonPopupModel(int adID, string desc, Action<bool, object?> onPlayAdDone, object? userData = null) : UIModel
{
    public int AdID { get; } = adID;
    public string Desc { get; } = desc;
    public Action<bool, object?> OnPlayAdDoneCB { get; } = onPlayAdDone;
    public object? UserData { get; } = userData;
    public int SummonPropType { get; init; }
    public int SummonTimes { get; init; }
    public string Desc_1 { get; init; } = "";
}
