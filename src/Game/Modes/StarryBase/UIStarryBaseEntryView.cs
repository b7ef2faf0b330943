using static Game.Home.UIBigMapBanner.TrendStatus;

namespace Game.Modes.StarryBase;

/// <summary>The starry base's banner on the big map: the season's clock, the rank in the room, and the last season's prize.</summary>
public sealed class UIStarryBaseEntryView(UIBigMapBanner banner) : BigMapEntry(banner)
{
    private const float SecondsBetweenLooks = 5;

    private float _secondsToLook;
    private int _finishedSeason;
    private int _dropID_SelfRankingAward = -1;
    private int _rank = -1;

    protected override bool HasRedpoint => HasReward || (Store.Season is { IsActive: true }
        && SettingProxy.GetInstance().IsShowSystemEntranceRedpoint(SystemIds.StarryBase));

    /// <summary>The prize of a finished season waits.</summary>
    public bool HasReward => _finishedSeason == Store.Data.Id && _dropID_SelfRankingAward > 0;

    private static StarryBaseProxy Store => StarryBaseProxy.GetInstance();

    public override void OnOpen()
    {
        (_finishedSeason, _dropID_SelfRankingAward, _rank) = (-1, -1, -1);
        if (IsUnlocked && Store.Data.Id > 0)
        {
            RankSystem.GetInstance().RequestDataForce(RankType.STARRYBASE, ranks => RefreshTrendStatus(ranks?.selfRank + 1 ?? -1));
        }

        Refresh();
    }

    public override void OnUpdate(float deltaTime)
    {
        base.OnUpdate(deltaTime);
        if ((_secondsToLook -= deltaTime) <= 0)
        {
            Refresh();
        }
    }

    public override void OnRefreshLocalization()
    {
        var season = Store.Season;
        var isActive = season is { IsActive: true };
        Banner.ShowTitles(
            Localization.Format("PVP活动标题key01"),
            !IsUnlocked || season is null or { ConfigId: 0 } ? null : Localization.Format(isActive ? "PVP活动界面信息key01" : "PVP活动界面信息key02"));
        Banner.HasWayIn = season is not { ConfigId: 0 };
        Banner.ShowReward(HasReward);
        Banner.ShowOpen(
            Store.SecondsLeft > 0 ? isActive ? "比赛模块文本2" : "比赛模块文本1" : null, TimeHelper.GeneralTimeFormat_3Parts(Store.SecondsLeft));
        Banner.ShowRank(_rank > 0 ? "比赛模块文本3" : null, $"{_rank}");
        Banner.SetTrendStatus(_rank < 1 ? Hide : Store.Data.Trend);
    }

    protected override void OnSecond() => OnRefreshLocalization();

    protected override void OnEnter()
    {
        if (HasReward)
        {
            TakeReward();
        }
        else if (Store.Season == null)
        {
            UICommonTools.ShowNoAnswer();
        }
        else if (Store.Season.IsActive && Store.Season.ConfigId == Store.Data.Id)
        {
            Store.Data.FirstEnter = true;
            StarryBaseSystem.GetInstance().OpenStarryBaseMainView();
            BIEventHelper.SendStarryEvent_Enter();
        }
        else if (!Store.Season.IsActive)
        {
            UICommonTools.ShowTips("tips文字key26");
        }
    }

    private void Refresh()
    {
        _secondsToLook = SecondsBetweenLooks;
        OnRefreshLocalization();
        if (IsUnlocked)
        {
            StarryBaseNetWorkHelper.Request_getseizestartdata(GameRequest.Poll, CheckSeason);
        }
    }

    private void CheckSeason(SeizeOpeningData season)
    {
        var saved = Store.Data;
        if (season.ConfigId > 0 && saved.Id != season.ConfigId)
        {
            if (saved.Id < 1 || saved.RoomId == "")
            {
                BeginSeason(season.ConfigId);
            }
            else if (_finishedSeason != saved.Id)
            {
                StarryBaseNetWorkHelper.Request_getoldseizerank(final => RankAward_logic(final, season.ConfigId));
            }
        }

        OnRefreshLocalization();
    }

    // Only a server that knows of no room says that there is no prize; any other refusal leaves it for the next look.
    private void RankAward_logic(StarryBaseRankData final, int newActivityID)
    {
        if (final.Result == eStarryBaseResultType.No_Room)
        {
            BeginSeason(newActivityID);
            RTSManager.GetInstance().SaveToServer();
        }
        else if (final is { Result: eStarryBaseResultType.Success, SelfRank: > 0 })
        {
            _finishedSeason = Store.Data.Id;
            _dropID_SelfRankingAward = Store.GetDropByRank(final.SelfRank);
            RefreshTrendStatus(final.SelfRank);
            if (!HasReward)
            {
                EndSeason(newActivityID);
            }
        }
    }

    private void RefreshTrendStatus(int rank)
    {
        _rank = rank;
        if (rank > 0)
        {
            Store.Data.NoteRank(rank);
        }

        OnRefreshLocalization();
    }

    // Nothing changes until the new tier is known as well.
    private void TakeReward()
    {
        var selfTier_old = Store.CurrentTier;
        StarryBaseNetWorkHelper.Request_tier(() =>
        {
            if (!HasReward || Store.Season is not { } season)
            {
                return;
            }

            var prize = DropSystem.GetInstance().Drop(_dropID_SelfRankingAward, CurrencyObtainPass.星空基地);
            EndSeason(season.ConfigId);
            UICommonTools.ShowRewards(prize, () =>
            {
                if (selfTier_old < Store.CurrentTier)
                {
                    UICommonTierHandlerFunction.OpenStarryBaseTierView(selfTier_old);
                }
            });
            OnOpen();
        });
    }

    private static void EndSeason(int newActivityID)
    {
        // The last occupation may have been settled only now.
        StarryBaseSystem.GetInstance().PayDeed();
        Store.ResetStarryData();
        BeginSeason(newActivityID);
        RTSManager.GetInstance().SaveToServer();
    }

    private static void BeginSeason(int season) => (Store.Data.Id, Store.Data.AlreadyDisplayedRandomView) = (season, false);
}
