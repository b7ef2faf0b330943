/*
 * Shows another player's record and the actions on it: report, Lord relation and comparison.
 * Opening copies the model into _shown, and each refresh message replaces _shown and redraws
 * everything, so both arrivals take the same path through RefreshLocalizationFunction. The button
 * handlers are added once on loading and read _shown only when clicked, so they act on the latest
 * record. Compare closes this view and hands over a callback that opens it again with the same
 * record.
 */
using Game.Modes.Lord;

namespace Game.Home;

/// <summary>Another player's look, hero, gear and team. It opens with what is known of them and fills in when the server answers.</summary>
public sealed class UIPlayerInfoView : UIBaseView<UIPlayerInfoComponents, UIPlayerInfoModel>
{
    private const float FullHeight = 1620;
    private const float HeroBlockHeight = 440;
    private const float CellSize = 138;
    private const float NameHeight = 36;
    private const int CellsPerRow = 6;

    /// <summary>
    /// The record on screen, which a refresh message can replace while Model stays what the view
    /// was opened with. It is set on opening, before anything reads it.
    /// </summary>
    private UIPlayerInfoModel _shown = null!;

    public override UIModel CreateSample() => new UIPlayerInfoModel(PlayerRecords.Sample(), RankType.STAGE);

    protected override void OnLoadedFunction()
    {
        Ui.Report.Clicked.Add(() => Report(_shown.pvpPlayerInfoModel!.Uid));
        Ui.Lord.Clicked.Add(() => LordProxy.GetInstance().ShowRelation(new ServerRank(_shown.pvpPlayerInfoModel!)));
        Ui.Compare.Clicked.Add(Compare);
        Ui.Street.Land = 1;
    }

    protected override void OnOpenFunction()
    {
        _shown = Model;
        Ui.List.Offset = Vector2.Zero;
        MSG_PLAYER_INFO_REFRESH.Listen(OpenScope, fresh =>
        {
            _shown = fresh;
            RefreshLocalizationFunction();
        });
    }

    protected override void RefreshLocalizationFunction()
    {
        // An empty record stands in until the real one comes, so the drawing below needs no second
        // path; the alpha of 0 hides Ui.Who meanwhile.
        var player = _shown.pvpPlayerInfoModel ?? new PvpPlayerInfoModel();
        var power = (OperationData)player.FightPower;
        Ui.Who.Alpha = _shown.pvpPlayerInfoModel == null ? 0 : 1;
        Ui.Head.Show(player.Look());
        Ui.PlayerName.Show(player.Look());
        Ui.Power.Text = power.Round().ToString();
        Ui.Plate.Show(player.TitleFrameId, power);
        Ui.Plate.Active = Ui.Plate.HasTitle;
        Ui.RoleInfo.Active = _shown.rankType != RankType.STARRYBASE;
        // Without the hero block the panel shrinks by that block's height: 1620 - 440 = 1180.
        Ui.Panel.Height = Ui.RoleInfo.Active ? FullHeight : FullHeight - HeroBlockHeight;
        ShowHero(player.CurrentRole);
        Ui.Gear.Show(PlayerBelongings.Gear(player), static (slot, thing) => slot.Root.Show(thing));
        Ui.Lists.Show(PlayerBelongings.Lists(player), static (shelf, list) => ShowList(shelf, list.TitleKey, list.Things));
        ShowActions();
    }

    private static void ShowList(UIPlayerInfoComponents.Shelf shelf, string titleKey, List<PlayerBelonging> things)
    {
        shelf.Title.Key = titleKey;
        // One named thing is enough to make the whole shelf's cells taller, 138 + 36 = 174, since
        // all cells share one size.
        shelf.Places.Cell = new(CellSize, things.Exists(thing => thing.IsNamed) ? CellSize + NameHeight : CellSize);
        // Rounds up to full rows and keeps at least one: 0 things give 6 cells, 6 give 6, and 7
        // give 12. Cells past the end of the list get null and show as empty places.
        shelf.Cells.Count = Math.Max(1, (things.Count + CellsPerRow - 1) / CellsPerRow) * CellsPerRow;
        foreach (var (index, cell) in shelf.Cells.Index())
        {
            cell.Root.Show(things.ElementAtOrDefault(index));
        }
    }

    private void ShowHero(ItemData? current)
    {
        var hero = PlayerBelonging.OfRole(current);
        var role = current == null ? null : RoleTableDatas.GetInstance().GetRoleTableData(int.CreateSaturating(current.ItemId));
        Ui.Hero.Figure = hero?.Look.Figure ?? "";
        Ui.HeroPlate.Active = hero is { Look.IsBlank: false };
        Ui.HeroName.Text = hero?.Look.Name ?? "";
        Ui.HeroLevel.Text = UIHelper.FormatLevel(hero?.Level ?? 1);
        Ui.HeroStars.SetStarNum(int.CreateSaturating(Math.Max(0, hero?.Stars ?? 0)));
        UIHelper.SetImage(Ui.HeroGrade, role?.gradeIcon);
        UIHelper.SetImage(Ui.HeroGroup, role?.collectionIcon);
    }

    private void ShowActions()
    {
        // With no record uid is null, which hides the actions; the player's own id hides only the
        // report and compare buttons.
        var uid = _shown.pvpPlayerInfoModel?.Uid;
        var isReported = uid != null && Player.GetInstance().ReportTimes(uid) > 0;
        Ui.Actions.Active = uid != null;
        Ui.Report.Active = Ui.Compare.Active = uid != User.UserID;
        Ui.Report.Interactable = !isReported;
        Ui.Report.Key = isReported ? "举报按钮key02" : "举报按钮key01";
        Ui.Lord.Active = SystemManagement.IsSystemOpen(SystemIds.Lord);
    }

    private void Report(string uid)
    {
        BIEventHelper.SendTipoffEvent(uid);
        // Counted before ShowActions runs, which reads ReportTimes again and so puts the button to
        // rest at once.
        Player.GetInstance().ReportUser(uid);
        UICommonTools.ShowTips("举报提示key01");
        ShowActions();
    }

    private void Compare()
    {
        // The callback holds this local rather than the field, so it brings back the record that
        // was compared even if _shown changes later.
        var shown = _shown;
        var views = UIManager.GetInstance();
        views.Open<UIPlayerInfoComparisonView>(
            new UIPlayerInfoComparisonModel(shown.pvpPlayerInfoModel!, onClose: () => views.Open<UIPlayerInfoView>(shown)));
        CloseSelf();
    }
}
