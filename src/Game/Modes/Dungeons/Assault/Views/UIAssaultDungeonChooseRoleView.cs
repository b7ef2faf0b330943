/*
 * Drafts the team, shows what its size earns and starts the run. Opening prepares the role list of
 * the run and hands it to TeamDraft, whose Changed event redraws the ladder of bonuses. Enter
 * saves the team, checks the draft, the run and the ring bag, and only then spends a key and moves
 * on to the choice of a tag.
 */
namespace Game.Modes.Dungeons;

/// <summary>Chooses the team of an assault and pays for the run. A larger team earns a better ring.</summary>
public sealed class UIAssaultDungeonChooseRoleView : UIBaseView<UIAssaultDungeonChooseRoleComponents, UIAssaultDungeonChooseRoleModel>
{
    private TeamDraft _team = null!;

    private static AssaultDungeonProxy Run => AssaultDungeonProxy.GetInstance();

    private static UIManager Views => UIManager.GetInstance();

    public override UIModel CreateSample() => new UIAssaultDungeonChooseRoleModel(isQuicklyFarm: false);

    protected override void OnLoadedFunction()
    {
        _team = new TeamDraft(Ui.Board, AssaultDungeonProxy.MaxRoleCount);
        _team.Changed.Add(ShowLadder);
        Ui.Enter.Clicked.Add(OnClickEnter);
    }

    protected override void OnOpenFunction()
    {
        Pause();
        Run.LoadFromRts();
        Run.ResetRoles();
        _team.Edit(Run.UIRoleIDs);
    }

    private void ShowLadder()
    {
        var size = _team.RoleIDs.Count;
        Ui.Total.Text = $"{size}/{Rows<AssaultTeamBonus>.All.Count}";
        // The ID of a bonus is the team size that earns it: with 3 members, rungs 1 to 3 are
        // filled and later ones have grey icons. A rung with EffectType 0 shows neither icon nor
        // number and can't be clicked.
        Ui.Rungs.Show(Rows<AssaultTeamBonus>.All, (rung, bonus) =>
        {
            var icon = bonus.EffectType == AssaultTeamBonus.Quality ? "icon-star" : "icon-ring";
            rung.Fill.Active = bonus.ID <= size;
            rung.Icon.Active = rung.Size.Active = rung.Root.Interactable = bonus.EffectType != 0;
            rung.Icon.Show(icon);
            rung.Icon.Grey = bonus.ID > size;
            rung.Size.Text = $"{bonus.ID}";
            rung.Root.Clicked.Set(() => Views.Open<UITipsBubbleView>(
                new UITipsBubbleModel(icon, bonus.TitleKey, bonus.TipsKey, rung.Root.WorldRect.Center)));
        });
    }

    private void OnClickEnter()
    {
        // Saving comes before the checks, so the team is kept even when the entry is refused.
        Run.SaveToRts();
        if (!_team.Confirm() || Run.HasStartedDungeon())
        {
            return;
        }

        // A run ends by granting a ring, so a full bag is turned away before UseKey can spend
        // anything.
        if (SystemsManager.GetInstance().ringSystem.BagIsFull())
        {
            Views.Open<UIInfoView>(new UIInfoModel
            {
                TitleKey = "UIKey_Dungeon4_FullDismantle_Title",
                ContentKey = "UIKey_Dungeon4_FullDismantle_Msg",
                BtnKey = "UIKey_Ring_DismantleOK",
                OnClickBtn = GoToRing,
            });
        }
        else if (Rows<DungeonType>.Get(GameConstants.LEVEL_TYPE_ASSAULTSLIME).UseKey())
        {
            // The run must be started before the tag screen opens, because that screen reads its
            // steps and tags from it.
            Run.StartDungeon(Model.IsQuicklyFarm);
            if (Model.IsQuicklyFarm)
            {
                MSG_TASK_COMPLETE_DUNGEON_SWEEP.Post(GameConstants.LEVEL_TYPE_ASSAULTSLIME);
            }

            CloseSelf();
            Views.Open<UIAssaultDungeonChooseTagView>(new UIAssaultDungeonChooseTagModel());
        }
    }

    private void GoToRing()
    {
        CloseSelf();
        Views.Open<UIRingView>();
    }
}
