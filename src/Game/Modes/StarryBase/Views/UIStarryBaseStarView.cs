/*
 * Shows a star according to the holder found at opening: CheckStatus derives the status from
 * _holder, and texts, cards and buttons follow from it. After that only RefreshAll looks the
 * holder up again, once an action has gone through, the defence has changed or a shield has run
 * out. The actions themselves lie with UIStarryBaseStarPresenter. A change of coins redraws just
 * the attack buttons.
 */
using static Game.Modes.StarryBase.StarryBasePlayerInfoModelHelper;

namespace Game.Modes.StarryBase;

/// <summary>
/// One star: who holds it and with whom, what it has brought, and what the player can do about it. It stays as it was opened until the
/// player does something, so that nothing changes under a finger.
/// </summary>
public sealed class UIStarryBaseStarView : UIBaseView<UIStarryBaseStarComponents, UIStarryBaseStarModel>
{
    public enum eStarViewBelongStatus
    {
        Free = 0,
        Mine = 1,
        Others = 2,
    }

    /// <summary>
    /// The holder as last looked up, where null means a free star. A change in the room does not
    /// reach it until RefreshAll runs.
    /// </summary>
    private StarryBasePlayerInfoModel? _holder;

    private static StarryBaseSystem Visit => StarryBaseSystem.GetInstance();

    private static StarryTicket Ticket => StarryTicket.Attack;

    public override UIModel? CreateSample() => StarrySamples.Room(_ => new UIStarryBaseStarModel(Rows<StarryStar>.Get(4)));

    public eStarViewBelongStatus CheckStatus() => _holder is not { } holder ? eStarViewBelongStatus.Free
        : holder.UserId == User.UserID ? eStarViewBelongStatus.Mine : eStarViewBelongStatus.Others;

    protected override void OnLoadedFunction()
    {
        Ui.Occupy.Clicked.Add(() => UIStarryBaseStarPresenter.OnClickOccupyButton(Model.Star, WhileOpen(RefreshAll)));
        Ui.EndOccupy.Clicked.Add(UIStarryBaseStarPresenter.OnClickEndOccupyButton);
        Ui.Shield.Clicked.Add(() => UIStarryBaseStarPresenter.OnClickShieldButton(Model.Star, WhileOpen(RefreshAll)));
        // The steal and seize buttons are active only for the status Others, which requires a
        // holder; the null-forgiving marks here and below rest on that.
        Ui.Steal.Clicked.Add(() => UIStarryBaseStarPresenter.OnClickStealButton(_holder!, isAd: false));
        Ui.StealAd.Clicked.Add(() => UIStarryBaseStarPresenter.OnClickStealButton(_holder!, isAd: true));
        Ui.Seize.Clicked.Add(() => UIStarryBaseStarPresenter.OnClickSeizeButton(_holder!, isAd: false));
        Ui.SeizeAd.Clicked.Add(() => UIStarryBaseStarPresenter.OnClickSeizeButton(_holder!, isAd: true));
        Ui.Lineup.Clicked.Add(() => StarryBaseSystem.OpenAttackingRolesSelectView());
        Ui.WarReport.Clicked.Add(() => UIManager.GetInstance().Open<UIStarryBaseWarReportView>(
            new UIStarryBaseWarReportModel(Visit.GetPlayerInfoModel(), holdStartTime: 0)));
        Ui.Tips.Clicked.Add(() => UIManager.GetInstance().Open<UIStarryBaseStarStealTipsView>());
    }

    protected override void OnOpenFunction()
    {
        // Comes before the listeners, because ShowAttacks reads the holder whenever coins change.
        _holder = FindHolder();
        MSG_STARRY_BASE_CHOOSE_ROLES_RESULT.Listen(OpenScope, OnSelectedRolesEnd);
        MSG_COIN_CHANGED.Listen(OpenScope, (_, _, _, _, _) => ShowAttacks());
        // Checked each second, so the button comes free once defenders are chosen, without a
        // redraw of the view.
        OpenScope.EverySecond(() =>
            Ui.Occupy.RestsFor(StarryBaseProxy.GetInstance().Data.PlayerData.RoleIDs_protect.Count() > 0 ? null : "主角替换提示文字"));
    }

    protected override void RefreshLocalizationFunction()
    {
        var (holder, kind, status) = (_holder, Model.Star.Kind, CheckStatus());
        var (isFree, isMine, isProtected) = (holder == null, status == eStarViewBelongStatus.Mine, holder is { IsProtect: true });
        // On a free star the player's own entry fills in, so that rate and lineup show what the
        // player would bring to it.
        var shown = holder ?? Visit.GetPlayerInfoModel();
        Ui.Panel.Title.Key = isFree ? "据点信息界面key01" : isMine ? "据点信息界面key02" : "据点信息界面key03";
        Ui.StarImage.Show(kind.iconName);
        Ui.ConstellationBonus.Text = StarryBaseTableDatas.GetConstellationMsg(kind.type, out var favoured) > 0
            ? $"{Localization.Format("据点信息界面key04")} {favoured}"
            : "";
        // Wanted only for the bonus text that it hands out.
        GetConstellationBonus(Model.Star.ID, shown, out var bonus);
        Ui.Rate.Format("据点主界面key15", Coin, kind.Rate_Output_SpeicalTier(shown.Tier), bonus);
        Ui.Rate.Active = status != eStarViewBelongStatus.Others;

        Ui.HolderCard.Active = Ui.TotalIncome.Active = !isFree;
        Ui.Player.HeadButton.ShowsPlayer(RankType.STARRYBASE, holder?.UserId);
        Ui.Player.RefreshUI(shown.Look(), (OperationData)shown.RoleFightData);
        Ui.PlayerTitle.Show(shown.TitleFrameId, (OperationData)shown.FightData);
        FinalSettlement(shown.StarID, shown, activeOut: false, out var income);
        Ui.TotalIncome.Format("据点主界面key16", Coin + income);
        // Given the holder and not the entry shown, so that a free star passes null instead of the
        // player's own occupation.
        Ui.Remaining.Start(holder);
        // The status must go in first, since Refresh reads it to decide whether the slots can be
        // changed.
        Ui.LineupView.RefreshLocalization(status);
        Ui.LineupView.Refresh(shown.RoleDatas_protect, kind.type);

        Ui.ShieldIcon.Active = Ui.ShieldOn.Active = Ui.TipsIconShield.Active = isProtected;
        Ui.TipsIconCommon.Active = !isProtected;
        // When the time is up the room is requested anew, and the redraw that follows takes the
        // shield's state from the new entry.
        Ui.ShieldOn.CountDown(ShieldSecondsLeft, ShieldText, onEnd: RefreshRoomDataAndRefreshUI);
        // The share becomes a whole percentage, cut and not rounded: 0.255 gives 25%.
        var theft = $"<color=#{GainColor}>{(int)(kind.profitRatio_Theft * 100)}%</color>";
        Ui.TipsText.Format(
            status == eStarViewBelongStatus.Others ? isProtected ? "据点信息界面key17" : "据点信息界面key16"
                : isProtected ? "据点信息界面key09" : "据点信息界面key08", theft);

        Ui.Occupy.Active = isFree;
        Ui.EndOccupy.Active = Ui.WarReport.Active = isMine;
        Ui.Shield.Active = isMine && !isProtected;
        ShowAttacks();
    }

    private StarryBasePlayerInfoModel? FindHolder() => Visit.GetPlayerInfo_StarID(Model.Star.ID);

    private void RefreshAll()
    {
        _holder = FindHolder();
        RefreshLocalizationFunction();
    }

    /// <summary>
    /// Redraws when the answer arrives, if the view is still open, without looking at the bool it
    /// brings.
    /// </summary>
    private void RefreshRoomDataAndRefreshUI() => StarryBaseNetWorkHelper.Request_refreshSeize(WhileOpen((bool _) => RefreshAll()));

    /// <summary>
    /// At zero or below, the time is dropped and the label stands alone.
    /// </summary>
    private static string ShieldText(long left) =>
        Localization.Format("据点信息界面key05") + (left > 0 ? $"<br><color=#B1E6FF>{TimeHelper.GetHaveHourTimeFormat(left)}</color>" : "");

    /// <summary>
    /// Start plus duration minus now: a shield opened at 1000 that lasts 600 has 400 left at 1200.
    /// Without a shield the answer is 0, and it can turn negative while an entry still says
    /// protected.
    /// </summary>
    private long ShieldSecondsLeft() => _holder is { IsProtect: true } holder
        ? holder.OpenShieldTime + StarryBaseSystem.ShieldEffectiveTime - TimeHelper.GetTimeStamp_UTC()
        : 0;

    private void ShowAttacks()
    {
        var isOthers = CheckStatus() == eStarViewBelongStatus.Others;
        // A shield rules out a seize but not a theft, so the steal buttons go by isOthers alone.
        var canSeize = isOthers && _holder is { IsProtect: false };
        Ui.Lineup.Active = isOthers;
        (Ui.Steal.Active, Ui.StealAd.Active) = (isOthers && !Ticket.IsVideo, isOthers && Ticket.IsVideo);
        (Ui.Seize.Active, Ui.SeizeAd.Active) = (canSeize && !Ticket.IsVideo, canSeize && Ticket.IsVideo);
        Ticket.ShowPrice(Ui.StealConsume);
        Ticket.ShowPrice(Ui.SeizeConsume);
        Ui.StealAdRemains.Text = Ui.SeizeAdRemains.Text = Ticket.VideosLeft;
    }

    // The look at the room takes the new defence to the server.
    private void OnSelectedRolesEnd(eChooseRoleTAG tag, List<int> roleIDs)
    {
        // The same condition lets UIStarryBaseStarLineupView offer its slots for change; on
        // another player's star the choice is ignored.
        if (tag == eChooseRoleTAG.StarryBase_Defensive_Roles && CheckStatus() != eStarViewBelongStatus.Others)
        {
            RefreshRoomDataAndRefreshUI();
        }
    }
}
