/*
 * Connects the board of a visit with the buttons, marker and progress bar around it. Handlers are
 * attached on loading, while opening binds the board to the visit under OpenScope and fills in the
 * rest. After that UpdateFunction polls: it aims the marker at the piece and redraws the progress
 * once the stored score differs from the one shown. ShowRoles refreshes the revival button and the
 * hero cards together, so a revival and a language change both go through it.
 */
namespace Game.Modes.Urban;

/// <summary>A chapter's map with its buttons.</summary>
public sealed class UICityWarMainView : UIBaseView<UICityWarMainComponents, UICityWarMainModel>
{
    private const int ReviveAdConfig = 362;
    private const float FindPieceSeconds = 0.25f;

    private int _shownScore;

    private static UrbanActivatingChapterProxy Run => UrbanActivatingChapterProxy.GetInstance();

    private static int ReviveAd => BaseConfig.Int(ReviveAdConfig);

    private CityWarSystem Visit => Model.Visit;

    private UrbanChapterItem Chapter => Rows<UrbanChapterItem>.Get(Visit.ChapterID);

    public override UIModel CreateSample() => new UICityWarMainModel(CityWarScene.GetInstance().BeginSample());

    public override void Dismiss()
    {
        CityWarHelper.BIChapter(Visit.ChapterID);
        Leave();
    }

    protected override void OnLoadedFunction()
    {
        Ui.Help.Clicked.Add(CityWarHelper.ShowHelp);
        // A reset in the menu leaves the map through Leave directly, so the BIChapter call in
        // Dismiss is not made.
        Ui.Menu.Clicked.Add(() => UIManager.GetInstance()
            .Open<UIUrbanChapterInfoView>(new UIUrbanChapterInfoModel(Visit.ChapterID, isInChapter: true) { OnReset = Leave }));
        Ui.Effects.Clicked.Add(() => UIManager.GetInstance().Open<UIUrbanBuffListView>());
        Ui.Roles.Clicked.Add(() => ShowRoles(!Ui.RolesPanel.Active));
        Ui.Revive.Clicked.Add(OnClickAdButton);
        Ui.Revive.Refused.Add(() => UICommonTools.ShowTips(
            AdProxy.GetInstance().ReachUpperLimit_TodayPlayTimes(ReviveAd) ? "rest_today" : "urban_no_revivals"));
        Ui.Explored.Clicked.Add(() => UICommonTools.ShowTips("探索度说明文字"));
        Ui.Marker.Icon.Clicked.Add(() => Visit.camera.TweenMoveTo(Visit.role.Position, FindPieceSeconds));
        Ui.Board.Surface.onClick.Add(_ => ShowRoles(false));
    }

    protected override void OnOpenFunction()
    {
        SettingProxy.GetInstance().StoreEnterSystemView(SystemIds.UrbanChapters);
        Ui.Board.Show(Visit, OpenScope);
        Ui.Head.ShowRole(Player.GetInstance().CurrentRoleID);
        Ui.Title.Key = Chapter.LevelResName;
        ShowRoles(false);
        ShowProgress();
    }

    protected override void UpdateFunction(float deltaTime)
    {
        Ui.Marker.Handle(Ui.Board.PiecePoint);
        if (_shownScore != UrbanChapterListProxy.GetInstance().GetScore(Visit.ChapterID))
        {
            ShowProgress();
            Ui.Progress.Bump();
        }
    }

    /// <summary>
    /// The revival text is formatted when shown, so a new language needs it built again; passing
    /// the current state keeps the panel open or closed.
    /// </summary>
    protected override void RefreshLocalizationFunction() => ShowRoles(Ui.RolesPanel.Active);

    private void Leave() => CityWarHelper.Exit(Visit.ChapterID, isCompleted: false);

    private void ShowProgress()
    {
        _shownScore = UrbanChapterListProxy.GetInstance().GetScore(Visit.ChapterID);
        // The score may exceed TreasureChestMax, so the bar and the percentage stop at full: 120
        // of 100 shows as 100%.
        Ui.Progress.Value = Math.Min(1, Chapter.Progress);
        Ui.Percent.Text = UIHelper.FormatPercent(Ui.Progress.Value, "F0");
    }

    private void ShowRoles(bool isShown)
    {
        if (Ui.RolesPanel.SetActive(isShown) && isShown)
        {
            Ui.RolesPanel.SlideIn();
        }

        var isUsedUp = AdProxy.GetInstance().ReachUpperLimit_TodayPlayTimes(ReviveAd);
        // With AdNum 3 and one revival used, the button reads 2/3. Once the day's ad limit is
        // reached it reads 0/3 and is disabled, and the Refused handler tells which of the two
        // limits applied.
        var left = isUsedUp ? 0 : Chapter.AdNum - Run.GetRebornAdTimes();
        Ui.Revive.Active = Chapter.AdNum > 0;
        Ui.Revive.SetTexts(Localization.Format("urban_revive"), $"{left}/{Chapter.AdNum}");
        Ui.Revive.SetInteractable(left > 0);
        Ui.Heroes.Show(RoleProxy.GetInstance().GetAllOwnedRoleIDList(), (hero, roleID) =>
        {
            hero.Root.Show(RoleCardState.Of(roleID));
            hero.Root.IsFallen = Run.HasRoleDead(roleID);
        });
    }

    private void OnClickAdButton()
    {
        // Checked before the offer, so that nobody watches an ad with no role to revive.
        if (Run.GetDeadRoleIDs().Count == 0)
        {
            UICommonTools.ShowTips("大作战广告无死亡角色提示文字");
            return;
        }

        UIVideoPopupModel.Offer(ReviveAd, Localization.Format("广告二次确认key09"), () =>
        {
            // Both changes to the run come before ShowRoles, which reads the fallen roles and the
            // revivals left from it.
            Run.ReviveOne();
            Run.AddRebornAdTimes();
            SoundManager.GetInstance().PlayOneshotSound("heal");
            ShowRoles(true);
        });
    }
}
