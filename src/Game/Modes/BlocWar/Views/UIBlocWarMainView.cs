/*
 * Forms the hub of the war: OnLoadedFunction wires each button once, and
 * RefreshLocalizationFunction redraws the podium, the player's faction and the progress bar from
 * BlocWarProxy whenever a refresh message comes. ShowTime then sets what depends on whether the
 * war is running, and runs again when its countdown ends. Entering a fight goes through the role
 * picker, which hands the chosen team back to OnSelectedRolesEnd.
 */
namespace Game.Modes.BlocWar;

/// <summary>The three factions on their podium, the player's own progress, and the ways to everything else of the war.</summary>
public sealed class UIBlocWarMainView : UIBaseView<UIBlocWarMainComponents>
{
    private const float PodiumHeight = 860;
    private const float CampHeight = 600;
    /// <summary>
    /// Height of the pillar in last place; each better place adds one PillarStep.
    /// </summary>
    private const float LeastPillar = 190;
    private const float PillarStep = 85;

    // The best faction stands in the middle.
    private static readonly int[] PodiumOrder = [1, 0, 2];

    public static string FavouredIcon => War.Favoured?.Icon ?? "";

    public static string FavouredText => Localization.Format("阵营争锋加成星座描述", War.Favoured?.Name ?? "");

    private static BlocWarProxy War => BlocWarProxy.GetInstance();

    private static UIManager Views => UIManager.GetInstance();

    /// <summary>Sends the team into the fight, if the war has not ended while it was chosen.</summary>
    public static void OnSelectedRolesEnd(eChooseRoleTAG tag, List<int> roleIDs)
    {
        if (!War.IsRunning)
        {
            UICommonTools.ShowTips("阵营争锋结算期标题");
        }
        else if (tag == eChooseRoleTAG.BlocWar_Roles)
        {
            War.SetRoles(roleIDs);
        }
    }

    public override UIModel? CreateSample() => BlocWarSamples.Join(this);

    protected override void OnLoadedFunction()
    {
        Ui.EnterBtn.Clicked.Add(OnClickEnter);
        Ui.Develop.Clicked.Add(() => Views.Open<UIBlocWarDevelopView>());
        // The dot stays dark once the war has stopped running, whatever could still be claimed or
        // donated.
        Ui.DevelopDot.Watch(() =>
            War.IsRunning && (War.CanReceiveGroupProgressReward(checkTimes: true) || War.CanAddAddExp(checkTimes: true)));
        Ui.Rules.Clicked.Add(() => UIBlocWarHelperView.Show(1));
        Ui.Shop.Clicked.Add(OnClickShop);
        Ui.Rank.Clicked.Add(() => Views.Open<UICommonPvpRankView>(new UIRankModel(RankType.Factionclash)));
        Ui.GiftBtn.Clicked.Add(() => War.OfferPotions(OnPurchasedDoneCB));
        Ui.FactionRewardBtn.Clicked.Add(() => Views.Open<UIBlocWarRewardListView>(UIBlocWarRewardListModel.FactionRanks()));
    }

    protected override void OnOpenFunction() => BIEventHelper.SendBlocWarTap();

    protected override void OnOpenAnimationDoneFunction() =>
        UIBlocWarHelperView.ShowOnce(1, Player.PLAYER_FLAG_BLOCWAR_MAINPANEL_FIRST_ENTER);

    protected override void OnReciveRefreshMessage() => RefreshLocalizationFunction();

    protected override void RefreshLocalizationFunction()
    {
        var factions = War.Standings;
        // Holds places, not factions, from left to right. Places that have no faction are dropped,
        // so two factions yield [1, 0] and the indexing below stays in range. Standings must be
        // sorted best first, as the first entry supplies the best score.
        Ui.Factions.Show([.. PodiumOrder.Where(place => place < factions.Count)], (cell, place) =>
            ShowFaction(cell, factions[place], place, factions[0].Score));
        // With no standings yet, the camp takes the podium's place and the square shrinks to fit
        // it.
        Ui.Camp.Active = factions.Count == 0;
        Ui.Square.Height = Ui.Camp.Active ? CampHeight : PodiumHeight;
        Ui.Favour.Active = FavouredIcon.Length > 0;
        UIHelper.SetImage(Ui.FavouredIcon, FavouredIcon);
        Ui.Favoured.Text = FavouredText;
        // Null while the player's group ID matches no faction; the disc is then hidden and both
        // pictures receive null.
        var own = Rows<GroupTable>.Find(War.GroupID);
        Ui.Disc.Active = own != null;
        Ui.Disc.Show(own?.Icon3);
        Ui.Emblem.Show(own?.Icon4);
        Ui.Self.RefreshUI(PlayerLook.Own, Player.GetInstance().GetCurrentFCV());
        Ui.OwnScore.Text = $"{War.blocInfo?.Score ?? 0}";
        Ui.Progress.Show(BlocWarLadder.Personal);
        ShowTime();
    }

    private static void ShowFaction(UIBlocWarMainComponents.Faction cell, BlocGroupInfo faction, int place, int bestScore)
    {
        var look = Rows<GroupTable>.Get(faction.Id);
        cell.Base.Show(look.Icon3);
        cell.Flag.Show(look.Icon4);
        cell.Title.Key = look.Name;
        cell.Mine.Active = faction.Id == War.GroupID;
        cell.Pillar.Show(look.Icon1);
        // Places 0, 1 and 2 get heights of 360, 275 and 190.
        cell.Pillar.Height = LeastPillar + (PillarStep * (PodiumOrder.Length - 1 - place));
        cell.Bar.FillSprite = Art.Get(look.Icon2);
        // Relative to the leader: 200 against a best score of 800 fills a quarter. The zero case
        // is split off because before the first point the best score is 0 too, and 0 / 0 would
        // give NaN.
        cell.Bar.Value = faction.Score == 0 ? 0 : (float)faction.Score / bestScore;
        cell.Place.Show(place + 1);
        cell.Score.Text = $"{faction.Score}";
        // Cells are filled again at each refresh, so the tap is set here instead of added.
        cell.Root.Clicked.Set(() => Views.Open<UIFactionclashRankDetailView>(new UIFactionclashRankDetailModel(faction.Id)));
    }

    private static void OnClickEnter()
    {
        if (War.IsRunning)
        {
            Views.Open<UIBlocWarChooseRoleView>(new UIBlocWarChooseRoleModel(OnSelectedRolesEnd));
        }
        else
        {
            UICommonTools.ShowTips("阵营争锋结算期标题");
        }
    }

    private static void OnClickShop()
    {
        // Asks for an activity ID rather than a running war, so the shop does not close merely
        // because fighting is over.
        if (War.ActivityID > 0)
        {
            Views.Open<UIBlocWarShopView>();
        }
        else
        {
            UICommonTools.ShowTips("tips文字key26");
        }
    }

    private static void OnPurchasedDoneCB(int packageID)
    {
        // Loads the potion offers again, since the purchase may have changed what is left to buy.
        War.FetchPotions();
        BIEventHelper.SendBlocWarOffer(packageID);
    }

    private void ShowTime()
    {
        var reason = War.IsRunning ? null : "阵营争锋结算期标题";
        Ui.GiftBtn.Active = War.IsRunning;
        Ui.EnterBtn.RestsFor(reason);
        Ui.Develop.RestsFor(reason);
        Ui.EnterBtn.Key = War.IsRunning ? "按钮挑战" : "阵营争锋活动结束标识";
        // A missing window counts as no time left. When the time is up, ShowTime runs again, so
        // that the buttons and the caption follow the new state without a refresh message.
        Ui.Clock.CountDown(() => War.Window?.GetLastTime() ?? 0, TimeHelper.GeneralTimeFormat_3Parts,
            War.IsRunning ? "阵营争锋剩余时间" : "阵营争锋结算期标题", onEnd: ShowTime);
    }
}
