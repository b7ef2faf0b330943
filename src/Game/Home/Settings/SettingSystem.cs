using static Game.UI.RedpointNode;

namespace Game.Home;

/// <summary>Decides the red points of the profile and settings screen, and of the portrait that opens it.</summary>
public sealed class SettingSystem : SingletonObject<SettingSystem>
{
    private const string BindPressedKey = "BIND_RED_POINT";
    private const string RenamePressedKey = "ModifyNickName";

    private ePointType? _rankPoint;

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

    /// <summary>The portrait's point; it is a plain dot even when a video is what waits.</summary>
    public bool RedPoint() =>
        (RedPoint_Mail() ?? RedPoint_Rank()) != null || RedPoint_Setting() || RedPoint_Title() || HeadProxy.GetInstance().ExitRedDot_All();

    public ePointType? RedPoint_Mail()
    {
        var mails = MailDataProxy.GetInstance().MailData.SortedList;
        return SystemManagement.IsSystemOpen(SystemIds.Profile)
            ? PointFor(
                mails.Exists(static mail => !mail.HasRead || (!mail.IsAd && mail.HoldsReward)),
                mails.Exists(static mail => mail.HoldsReward))
            : null;
    }

    public ePointType? RedPoint_Rank() => SystemManagement.IsSystemOpen(SystemIds.Leaderboards) ? _rankPoint : null;

    /// <summary>The point of the settings tab.</summary>
    public bool RedPoint_Setting() =>
        SystemManagement.IsSystemOpen(SystemIds.Settings) && (!HasSeenHelp || (BindAward.IsOffered && !HasPressedBind));

    /// <summary>The point of the profile tab.</summary>
    public bool RedPoint_Setting_0() => RedPoint_Title() || HeadProxy.GetInstance().ExitRedDot_All() || !HasPressedRename;

    public bool RedPoint_Title() => TitleSystem.GetInstance().RefreshPlayerTitleRed();

    public bool RedPoint_GameTips() => SystemManagement.IsSystemOpen(SystemIds.Settings) && !HasSeenHelp;

    [GameStep(GamePhase.Start, 20)]
    internal void LightThePortrait() => TopBarExtras.GetInstance().HeadRedPoint = RedPoint;

    private void OnRefreshRankEntry(int count, ePointType kind) => _rankPoint = count > 0 ? kind : null;
}
