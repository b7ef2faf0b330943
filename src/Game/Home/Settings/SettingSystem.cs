using static Game.UI.RedpointNode;

namespace Game.Home;

/// <summary>Decides the red points of the profile and settings screen, and of the portrait that opens it.</summary>
public sealed class SettingSystem : SingletonObject<SettingSystem>
{
    private const string BindPressedKey = "BIND_RED_POINT";
    private const string RenamePressedKey = "ModifyNickName";

    private int _rankCount;
    private ePointType _rankType;

    public SettingSystem() => MSG_RANK_ENTRY_REFRESH.Listen(SingletonManager.GameScope, OnRefreshRankEntry);

    /// <summary>Whether anybody has opened the help on this device.</summary>
    public bool HasSeenHelp
    {
        get => Preferences.GetInt(HelpSeenKey) != 0;
        set => Preferences.SetInt(HelpSeenKey, value ? 1 : 0);
    }

    public bool HasPressedBind
    {
        get => Player.GetInstance().GetPlayerPrefsInt(BindPressedKey) != 0;
        set => Player.GetInstance().SetPlayerPrefsInt(BindPressedKey, value ? 1 : 0);
    }

    public bool HasPressedRename
    {
        get => Player.GetInstance().GetPlayerPrefsInt(RenamePressedKey) != 0;
        set => Player.GetInstance().SetPlayerPrefsInt(RenamePressedKey, value ? 1 : 0);
    }

    private string HelpSeenKey { get; } = Device.Current.DataFolder + "GameTips";

    public void OnRefreshRankEntry(int redPointsCount, ePointType pointType) => (_rankCount, _rankType) = (redPointsCount, pointType);

    /// <summary>The portrait's point; it is a plain dot even when a video is what waits.</summary>
    public bool RedPoint() =>
        RedPoint_Mail(out _) || RedPoint_Rank(out _) || RedPoint_Setting() || RedPoint_Title() || HeadProxy.GetInstance().ExitRedDot_All();

    public bool RedPoint_Mail(out ePointType pointType)
    {
        pointType = ePointType.Redpoint;
        if (!SystemManagement.IsSystemOpen(SystemIds.Profile))
        {
            return false;
        }

        var mails = MailDataProxy.GetInstance().MailData.SortedList;
        if (mails.Exists(static mail => !mail.HasRead || (!mail.IsAd && mail.HoldsReward)))
        {
            return true;
        }

        var hasVideo = mails.Exists(static mail => mail.HoldsReward);
        pointType = hasVideo ? ePointType.VideoIcon : ePointType.Redpoint;
        return hasVideo;
    }

    public bool RedPoint_Rank(out ePointType pointType)
    {
        var isLit = _rankCount > 0 && SystemManagement.IsSystemOpen(SystemIds.Leaderboards);
        pointType = isLit ? _rankType : ePointType.Redpoint;
        return isLit;
    }

    /// <summary>The point of the settings tab.</summary>
    public bool RedPoint_Setting() =>
        SystemManagement.IsSystemOpen(SystemIds.Settings) && (!HasSeenHelp || (BindAward.IsOffered && !HasPressedBind));

    /// <summary>The point of the profile tab.</summary>
    public bool RedPoint_Setting_0() => RedPoint_Title() || HeadProxy.GetInstance().ExitRedDot_All() || !HasPressedRename;

    public bool RedPoint_Title() => TitleSystem.GetInstance().RefreshPlayerTitleRed();

    public bool RedPoint_GameTips() => SystemManagement.IsSystemOpen(SystemIds.Settings) && !HasSeenHelp;

    [GameStep(GamePhase.Start, 20)]
    internal void LightThePortrait() => TopBarExtras.GetInstance().HeadRedPoint = RedPoint;
}
