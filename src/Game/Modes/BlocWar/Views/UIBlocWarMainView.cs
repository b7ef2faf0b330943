namespace Game.Modes.BlocWar;

/// <summary>The three factions on their podium, the player's own progress, and the ways to everything else of the war.</summary>
public sealed class UIBlocWarMainView : UIBaseView<UIBlocWarMainComponents>
{
    private const float LeastPillar = 150;
    private const float PillarRise = 260;

    // The best faction stands in the middle.
    private static readonly int[] PodiumOrder = [1, 0, 2];

    public static string FavouredIcon => Favoured("Icon");

    public static string FavouredText => Localization.Format("阵营争锋加成星座描述", Localization.Format(Favoured("ConstellationKey")));

    private static BlocWarProxy War => BlocWarProxy.GetInstance();

    private static UIManager Views => UIManager.GetInstance();

    /// <summary>Shows a page of the rules; unasked only if the player's flag says that they have never seen it.</summary>
    public static void ShowRules(string contentKey, int? firstVisitFlag = null)
    {
        if (firstVisitFlag is { } flag)
        {
            if (Player.GetInstance().GetPlayerFlag(flag) || !UIManagerExtension.MayInterrupt)
            {
                return;
            }

            Player.GetInstance().SetPlayerFlag(flag, true);
        }

        Views.Open<UIInfoTextScrollView>(new UIInfoTextScrollModel { TitleKey = "skyline_rules", ContentKey = contentKey });
    }

    public override UIModel? CreateSample() => BlocWarSamples.Join(this);

    protected override void OnLoadedFunction()
    {
        Ui.EnterBtn.Clicked.Add(() => Views.Open<UIBlocWarChooseRoleView>());
        Ui.Develop.Clicked.Add(() => Views.Open<UIBlocWarDevelopView>());
        Ui.DevelopDot.Watch(() => BlocWarDevelopment.HasRedpoint);
        Ui.Rules.Clicked.Add(() => ShowRules("bloc_rules"));
        Ui.Shop.Clicked.Add(() => Views.Open<UIBlocWarShopView>());
        Ui.Rank.Clicked.Add(() => Views.Open<UICommonPvpRankView>(new UIRankModel(RankType.Factionclash)));
        Ui.GiftBtn.Clicked.Add(BlocWarEntries.OfferPotions);
        Ui.FactionRewardBtn.Clicked.Add(() => Views.Open<UIBlocWarRewardListView>(UIBlocWarRewardListModel.FactionRanks()));
    }

    protected override void OnOpenFunction() => BIEventHelper.SendBlocWarTap();

    protected override void OnOpenAnimationDoneFunction() => ShowRules("bloc_rules", Player.PLAYER_FLAG_BLOCWAR_MAINPANEL_FIRST_ENTER);

    protected override void OnReciveRefreshMessage() => RefreshLocalizationFunction();

    protected override void RefreshLocalizationFunction()
    {
        var factions = War.Standings;
        Ui.Factions.Show([.. PodiumOrder.Where(place => place < factions.Count)], (cell, place) =>
        {
            var (faction, look) = (factions[place], Rows<GroupTable>.Get(factions[place].Id));
            cell.Flag.Show(look.Icon);
            cell.Title.Key = look.Name;
            cell.Mine.Active = faction == War.OwnFaction;
            cell.Pillar.Color = Theme.ColorOf(look.Colour);
            cell.Pillar.Height = LeastPillar
                + (PillarRise * (factions.Count - place) / factions.Count * faction.Score / Math.Max(1, factions[0].Score));
            cell.Place.Show(place + 1);
            cell.Score.Text = $"{faction.Score}";
            cell.Root.Clicked.Set(() => Views.Open<UIFactionclashRankDetailView>(new UIFactionclashRankDetailModel(faction.Id)));
        });
        UIHelper.SetImage(Ui.FavouredIcon, FavouredIcon);
        Ui.Favoured.Text = FavouredText;
        Ui.Self.RefreshUI(PlayerLook.Own, Player.GetInstance().GetCurrentFCV());
        Ui.OwnScore.Text = $"{War.Data.TotalScore}";
        Ui.Progress.Show(BlocWarLadder.Personal);
        ShowTime();
    }

    private static string Favoured(string column) =>
        TableDatas.TryGetRow(RoleTableData.GroupTable, War.GetCollectonUpGroup(), out var group) ? group.Text(column) : "";

    private void ShowTime()
    {
        Ui.GiftBtn.Active = Ui.EnterBtn.Interactable = Ui.Develop.Interactable = War.IsRunning;
        Ui.EnterBtn.Key = War.IsRunning ? "按钮挑战" : "阵营争锋活动结束标识";
        Ui.Clock.CountDown(() => War.Window?.GetLastTime() ?? 0, TimeHelper.GeneralTimeFormat_3Parts,
            War.IsRunning ? "阵营争锋剩余时间" : "阵营争锋结算期标题", onEnd: ShowTime);
    }
}
