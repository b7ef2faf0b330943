namespace Game.Modes.StarryBase;

/// <summary>Follows the seasons from outside the map: announces each, and hands out the prize and the tier of the one before.</summary>
public sealed class StarryBaseSeason : SingletonObject<StarryBaseSeason>, IChangeUser
{
    private const int RetrySeconds = 30;
    private const int PopUpModeConfig = 386;
    private const int OnceInASeason = 1;
    private const int OnceADay = 2;

    private long _askAt;

    /// <summary>The season that runs, or else the next; null until the server has said.</summary>
    public SeizeOpeningData? Current { get; private set; }

    /// <summary>Until its end, or its start.</summary>
    public long SecondsLeft => Current == null ? 0 : Math.Max(0, (Current.IsActive ? Current.End : Current.Start) - Now);

    /// <summary>The player took part in a season that is over, and has not collected its prize.</summary>
    public bool HasReward => Current != null && Saved.Id < Current.ConfigId && Saved.RoomId != "";

    public bool HasRedpoint => SystemManagement.IsSystemOpen(SystemIds.StarryBase) && (HasReward || (Current is { IsActive: true }
        && (!Saved.FirstEnter || SettingProxy.GetInstance().IsShowSystemEntranceRedpoint(SystemIds.StarryBase))));

    private static long Now => TimeHelper.GetTimeStamp_UTC();

    private static StarryBaseProxy Store => StarryBaseProxy.GetInstance();

    private static RTSStarryBaseData Saved => Store.Data;

    /// <summary>Whether a room belongs to the season that the player's record is about.</summary>
    public bool IsOfRecord(RoomData room) => Current is { } season && season.ConfigId == Saved.Id && room.StartTime < season.End;

    public void ChangeUser() => (Current, _askAt) = (null, 0);

    /// <summary>Nothing changes until both the final rank and the new tier are known.</summary>
    public void TakeReward() => Ask<StarryBaseRankData>("getoldseizerank", final => final.Result, final =>
        Ask<TierRank_Response>("gettierseizerank", next => next.Result, next => Settle(final, next)), ("RoomId", Saved.RoomId));

    private static void Settle(StarryBaseRankData final, TierRank_Response next)
    {
        var season = GetInstance();
        if (!season.HasReward)
        {
            return;
        }

        if (final.Result == eStarryBaseResultType.No_Room || final.RoomData?.Find(User.UserID) is not { } own)
        {
            Store.ResetStarryData(season.Current!.ConfigId);
            return;
        }

        Store.TakeEntry(final.RoomData, own);
        BIEventHelper.SendStarryEvent_End(own);
        Store.SetTier(next.Tier);
        Store.ResetStarryData(season.Current!.ConfigId);
        ShowPrize(final.SelfRank, own.Tier);
        RTSManager.GetInstance().SaveToServer();
    }

    private static void ShowPrize(int rank, int oldTier)
    {
        var prize = DropSystem.GetInstance().Drop(StarryRankReward.GetDropByRank(rank, oldTier), CurrencyObtainPass.星空基地);
        UIManager.GetInstance().Open<UIUniversalAwardView>(new UIUniversalAwardModel(rank, prize, CurrencyObtainPass.星空基地)
        {
            IsGranted = true,
            OnCollectionCB = () =>
            {
                if (Store.CurrentTier > oldTier)
                {
                    UIManager.GetInstance().Open<UICommonTierView>(new UICommonTierModel(oldTier, Store.CurrentTier));
                }
            },
        });
    }

    // Only a server that knows of no room says that there is no prize; any other refusal leaves it for the next try.
    private static void Ask<T>(string api, Func<T, eStarryBaseResultType> outcome, Action<T> onReply, params (string, object)[] fields) =>
        GameRequest.Masked.Post<T>(
            api,
            reply =>
            {
                if (outcome(reply) is eStarryBaseResultType.Success or eStarryBaseResultType.No_Room)
                {
                    onReply(reply);
                    return;
                }

                UICommonTools.ShowNoAnswer();
            },
            [("SeizeConfigId", Saved.Id), .. fields]);

    [GameStep(GamePhase.Start, 33)]
    private void Register() => MainTabRedpoints.GetInstance().Add(MainTab.BigMap, () => HasRedpoint);

    [GameStep(GamePhase.StartUp, 52, 9)]
    private static void OpenPopup_Login()
    {
        var isDue = BaseConfig.Int(PopUpModeConfig) switch
        {
            OnceInASeason => Saved.PopUpPackageStamp < 0,
            OnceADay => WrongClock.IsADayOld(Saved.PopUpPackageStamp),
            _ => false,
        };
        if (isDue && UIManagerExtension.MayInterrupt && SystemManagement.IsSystemOpen(SystemIds.StarryBase))
        {
            GameRequest.Silent.Post<SeizeOpeningData>("getseizestartdata", GetInstance().Announce);
        }
    }

    [GameStep(GamePhase.StartUp, 53)]
    private void RequestStartTime()
    {
        Ask();
        SingletonManager.UserScope.EverySecond(Follow);
        PauseNotifications.GetInstance().AddBuilder(nameof(Starry_Open), Starry_Open);
    }

    [GameStep(GamePhase.LevelFrame, 50)]
    private void OpenPopup_First()
    {
        if (Current is { IsActive: true } && !Saved.FirstEnter && Saved.PopUpPackageStamp < 0 && UIManagerExtension.MayInterrupt
            && SystemManagement.IsSystemOpen(SystemIds.StarryBase))
        {
            Saved.PopUpPackageStamp = TimeHelper.GetTimeStamp();
            UIManager.GetInstance().Open<UIStarryBasePopUpPackageView>();
        }
    }

    private NotificationMessage? Starry_Open() => Current is { } season ? PauseNotifications.PvpSeason_Open(season.Start) : null;

    private void Follow()
    {
        if (!User.IsLoggedIn || !SystemManagement.IsSystemOpen(SystemIds.StarryBase))
        {
            return;
        }

        Store.TopUp();
        if (Now >= _askAt)
        {
            Ask();
        }
    }

    private void Ask()
    {
        _askAt = Now + RetrySeconds;
        GameRequest.Poll.Post<SeizeOpeningData>("getseizestartdata", Take);
    }

    private void Take(SeizeOpeningData season)
    {
        (Current, _askAt) = (season, season.IsActive ? season.End : season.Start);
        if (Saved.Id < season.ConfigId && !HasReward)
        {
            Store.ResetStarryData(season.ConfigId);
        }
    }

    private void Announce(SeizeOpeningData season)
    {
        // A new season forgets when the last one was announced, so that comes first.
        Take(season);
        if (season.IsActive)
        {
            Saved.PopUpPackageStamp = TimeHelper.GetTimeStamp();
            UIManager.GetInstance().Open<UIStarryBasePopUpPackageView>(new UIModel { onlyInPopupQueue = true });
        }
    }
}
