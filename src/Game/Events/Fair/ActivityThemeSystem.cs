using static Game.Meta.ActivityState;
using static Game.Config.GameConstants;

namespace Game.Events.Fair;

/// <summary>Turns the calendar into the player's runs: begins and ends them, tops up the tickets and announces a new theme.</summary>
public sealed class ActivityThemeSystem : SingletonObject<ActivityThemeSystem>
{
    public const CurrencyObtainPass Reason = CurrencyObtainPass.周期主题活动;

    private const int AnnouncementConfig = 385;
    private const int AnnounceOnce = 1;
    private const int AnnounceDaily = 2;
    private const int NoTheme = -1;

    private static readonly int[] Currencies =
    [
        CURRENCY_TYPE_ACTIVITY_THEME_GOLD, CURRENCY_TYPE_ACTIVITY_THEME_INTENSIFY, CURRENCY_TYPE_ACTIVITY_THEME_BREAK_THROUGH,
        CURRENCY_TYPE_ACTIVITY_THEME_DRAW,
    ];

    private long _nextBoundary;

    /// <summary>The player inside a theme.</summary>
    public ActivityThemePlayer activityThemePlayer { get; } = new();

    /// <summary>The theme of the current run, or else the one that the calendar has next.</summary>
    public static ScheduledTheme Current => Run.ThemeID > 0 ? new ScheduledTheme(Run.ThemeID) : ActivityThemeTableDatas.Foremost;

    /// <summary>Whether the current run can be entered.</summary>
    public static bool IsPlayable => GetCurrentActivityState() == PLAY;

    private static ActivityThemeProxy Store => ActivityThemeProxy.GetInstance();

    private static RTSActivityThemeItemData Run => ActivityThemeProxy.CurrentStorageHelper;

    private static CoinProxy Wallet => CoinProxy.GetInstance();

    public static ActivityState GetCurrentActivityState() => Run.ThemeID > 0 ? Current.GetActivityState() : WAIT;

    /// <summary>Whether the run's targets for the special hero can be met.</summary>
    public static bool RoleRisingStarBuffIsOpen() => IsOffered(Run.StarTargetOpen);

    /// <summary>Whether a kind of pass prize is of no use outside the fair.</summary>
    public static bool StaysAtTheFair(int kind) => kind == PassPrize.ThemeSpirit || Currencies.Contains(kind);

    /// <summary>Reads one of the run's switches for the extras of its special hero.</summary>
    public static bool IsOffered(int openCondition) => (eActivityTheme_SystemOpenCondition)openCondition switch
    {
        eActivityTheme_SystemOpenCondition.DefaultOpen => true,
        eActivityTheme_SystemOpenCondition.OpenTogetherWithSpecialRole => RoleProxy.GetInstance().IsOwnThisRole(Run.SpecialRoleID),
        _ => false,
    };

    /// <summary>
    /// Takes the player from the main street into a theme that has not closed yet: after play its prizes are still there to collect.
    /// Answers whether it does.
    /// </summary>
    public static bool Enter(ScheduledTheme theme)
    {
        GetInstance().CheckActivityThemeState();
        if (theme.GetActivityState() is not (PLAY or CD) || Store.GetStorageItemData(theme.ID) == null)
        {
            UICommonTools.ShowTips("周期活动结束飘字1");
            return false;
        }

        MSG_GAMESTATE_TRANS_2_ACTIVITY_THEME.Post(theme.ID);
        SettingProxy.GetInstance().StoreEnterSystemView(theme.VisitKey);
        return true;
    }

    [GameStep(GamePhase.StartUp, 16)]
    public void Init()
    {
        var user = SingletonManager.UserScope;
        if (!Store.ParticipatedInThemeIDList.Any())
        {
            var closed = Enumerable.Range(1, ActivityThemeTableDatas.Foremost.ID - 1);
            closed.DefaultIfEmpty(NoTheme).ToList().ForEach(Store.ParticipatedInThemeIDList.Add);
        }

        Check(announces: false);
        user.EverySecond(CheckAtBoundary);
        MSG_PAST_DAYS.Listen(user, _ => CheckActivityThemeState());
        PauseNotifications.GetInstance().AddBuilder(nameof(PauseNotifications.ActivityTheme_Open), NotifyOfNextTheme);
    }

    [GameStep(GamePhase.LevelEntered, 16)]
    public void CheckActivityThemeState() => Check(announces: true);

    /// <summary>Gives a theme its copy of the progress, also outside its season.</summary>
    public static void CheckStorage(ScheduledTheme theme)
    {
        if (Store.GetStorageItemData(theme.ID) == null)
        {
            Store.CreateItemData(theme);
        }
    }

    public void OnEnterActivityThemeStatus(int themeID)
    {
        Store.SwitchThemeID(themeID);
        if (!Store.ParticipatedInThemeIDList.Contains(themeID))
        {
            Store.ParticipatedInThemeIDList.Add(themeID);
        }
    }

    /// <summary>The runs that have ended and whose rank award waits, oldest first. The main screen asks every second.</summary>
    public static IReadOnlyList<RTSActivityThemeItemData> CheckAlreadyCloseButNotCollectEndAwardThemeIDs()
    {
        List<RTSActivityThemeItemData>? waiting = null;
        foreach (var (_, run) in Store.Data.DataDic)
        {
            if (ActivityThemeRankSystem.HasRedpoint_All(run))
            {
                (waiting ??= []).Add(run);
            }
        }

        return waiting ?? (IReadOnlyList<RTSActivityThemeItemData>)[];
    }

    /// <summary>The special hero is grown in the main game; once it is owned there, it joins the run too.</summary>
    public static void CheckIsOwnBasicRole_SpecialRole()
    {
        var (roleID, roles) = (Run.SpecialRoleID, SystemsManager_ActivityTheme.GetInstance().roleSystem.ProxyLogic);
        if (RoleProxy.GetInstance().IsOwnThisRole(roleID) && !roles.IsOwnThisRole(roleID))
        {
            roles.AddOneRole(roleID, notify: false);
        }

        DeepCopySpecialRoleRTSData(roleID);
    }

    /// <summary>Brings the run's copy of the special hero up to date with the original.</summary>
    public static void DeepCopySpecialRoleRTSData(int roleID)
    {
        var copies = SystemsManager_ActivityTheme.GetInstance().roleSystem;
        if (roleID == Run.SpecialRoleID
            && SystemsManager.GetInstance().roleSystem.ProxyLogic.GetRoleItemData(roleID) is { } original
            && copies.ProxyLogic.GetRoleItemData(roleID) is { } copy)
        {
            RoleProxyLogic.DeepCopy(copy, original);
            copies.OnRoleChanged();
        }
    }

    [GameStep(GamePhase.StartUp, 52, 8)]
    private static void OpenPopup_Login() => AnnounceIf(BaseConfig.Int(AnnouncementConfig) switch
    {
        AnnounceOnce => Run.PopUpPackageStamp < 0,
        AnnounceDaily => WrongClock.IsADayOld(Run.PopUpPackageStamp),
        _ => false,
    });

    private static void OpenPopup_First() =>
        AnnounceIf(Run.PopUpPackageStamp < 0 && GameControl.GetCurrentStateId() == GAME_STATE_LEVEL);

    private static void AnnounceIf(bool isDue)
    {
        if (isDue && UIManagerExtension.MayInterrupt && SystemManagement.IsSystemOpen(SystemIds.ThemedActivity) && IsPlayable)
        {
            Run.PopUpPackageStamp = TimeHelper.GetTimeStamp();
            var theme = Current.Row;
            UIManager.GetInstance().Open<UIActivityThemeSpecialRolePopUpPackageView>(
                new UIActivityThemePopUpPackageModel(Run.SpecialRolePackageID, theme.ted_title, theme.ted_desc));
        }
    }

    // A theme that the player has had is not begun again, however the clock is set.
    private static bool BeginRun(ScheduledTheme theme)
    {
        if (Store.GetStorageItemData(theme.ID) != null || Store.ParticipatedInThemeIDList.Contains(theme.ID))
        {
            return false;
        }

        Store.CreateItemData(theme);
        Array.ForEach(Currencies, Wallet.ResetValue);
        Wallet.SetCoinAutoRecoveryTimeStamp(CURRENCY_TYPE_ACTIVITY_THEME_DRAW, 0);
        LevelReminder.GetInstance().RemoveExperience(LevelTableDataCenter.GetInstance().activityThemeLevelHelper.GetLevelIDsByThemeID(theme.Row.type));
        AllTaskProxy.GetInstance().DeactivateTask(TaskModuleEnum.ActivityThemeTask);
        return true;
    }

    /// <summary>True when the theme is in play and its run has just begun.</summary>
    private static bool Advance(ScheduledTheme theme)
    {
        // The runs share their currencies, so the next one begins when this one has closed.
        var isForemost = theme == ActivityThemeTableDatas.Foremost;
        var isNew = isForemost && theme.GetActivityState() != WAIT && BeginRun(theme);
        if (Store.GetStorageItemData(theme.ID) is not { } run)
        {
            return false;
        }

        if (isForemost)
        {
            Store.SwitchThemeID(theme.ID);
        }
        else if (theme.GetActivityState() == CLOSE && ActivityThemeRankSystem.IsReceived(run))
        {
            Store.DeleteItemData(theme.ID);
        }

        return isNew && theme.GetActivityState() == PLAY;
    }

    private static void CheckAndRecoverCurrency()
    {
        const int Tickets = CURRENCY_TYPE_ACTIVITY_THEME_DRAW;
        var missing = CurrencyHelper.GetFreeUpperLimit(Tickets) - Wallet.GetNumber(Tickets);
        var now = TimeHelper.GetTimeStamp();
        var isNewDay = now / TimeHelper.SecondsPerDay > Wallet.GetCoinAutoRecoveryTimeStamp(Tickets) / TimeHelper.SecondsPerDay;
        if (IsPlayable && missing > 0 && isNewDay)
        {
            Wallet.SetCoinAutoRecoveryTimeStamp(Tickets, now);
            Wallet.Gain(Tickets, missing, Reason);
        }
    }

    private static NotificationMessage? NotifyOfNextTheme()
    {
        var start = new ScheduledTheme(Math.Max(0, ActivityThemeTableDatas.GetCurrentActivityThemeID()) + 1).StartOf(PLAY);
        return PauseNotifications.ActivityTheme_Open((int)(start / TimeHelper.SecondsPerDay), (int)(start % TimeHelper.SecondsPerDay));
    }

    private void CheckAtBoundary()
    {
        if (ActivityThemeTableDatas.Now >= _nextBoundary)
        {
            CheckActivityThemeState();
        }
    }

    private void Check(bool announces)
    {
        var themes = ActivityThemeTableDatas.GetAllActivityState();
        var now = ActivityThemeTableDatas.Now;
        _nextBoundary = themes.SelectMany(theme => new[] { PRE, PLAY, CD, CLOSE }.Select(theme.StartOf)).Where(at => at > now).Min();

        var hasOpened = false;
        foreach (var theme in themes)
        {
            if (theme.HasBegun(CD) || Battlefield.IsThemeRunning)
            {
                ActivityThemeRankSystem.CheckActivityThemeRankAwardSettlementState(theme);
            }

            // The runs share their currencies and level records, so the next one waits until the player has left this one.
            hasOpened |= !Battlefield.IsThemeRunning && Advance(theme);
            MSG_ACTIVITY_THEME_CHANGE_STATE.Post(theme.ID, theme.GetActivityState());
        }

        CheckAndRecoverCurrency();
        MSG_ACTIVITY_THEME_STATE_REFRESH.Post();
        if (announces && hasOpened)
        {
            OpenPopup_First();
        }
    }
}
