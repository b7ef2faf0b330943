/*
 * Fills the result screen from the model's report and offers two ways on. Buttons are wired once
 * on loading, while everything that depends on the fight is set on opening. Dismiss closes the
 * view and runs the model's CloseCallback; Replay closes it and posts the same report for another
 * showing, without that callback.
 */
namespace Game.Replay;

/// <summary>Victory or defeat after a replay, with both teams as they ended. A mode may derive a view of its own name.</summary>
public class UIFightResultView : UIBaseView<UIFightResultComponents, FightResultModel>
{
    private const float EntryDistance = 550;
    private const float EntrySeconds = 0.5f;

    public override UIModel CreateSample() => new FightResultModel(SampleFight.Create()) { Bonus = ("icon-cur-arena-pass", 20) };

    public override void Dismiss()
    {
        CloseSelf();
        Model.CloseCallback?.Invoke();
    }

    protected override void OnLoadedFunction()
    {
        ClosesOnEscape = true;
        Ui.Confirm.Clicked.Add(Dismiss);
        Ui.Replay.Clicked.Add(() =>
        {
            CloseSelf();
            // Null goes in place of this model, so the new showing does not receive this result.
            MSG_GAMESTATE_GOTO_STORY.Post(new GameStoryParameter(Model.Report, null));
        });
    }

    protected override void OnOpenFunction()
    {
        var (report, won) = (Model.Report, Model.IsSuccessed);
        UIManager.GetInstance().PlayOneShot(won ? "battle_win" : "battle_lose");
        Ui.Title.Key = won ? "fight_victory" : "fight_defeat";
        Ui.Ribbon.Grey = !won;
        Ui.Ribbon.PopIn(from: 0.2f);
        Ui.Glory.Active = won;
        // Picks the first hero still standing, given that they fall in list order: of 4 with 2
        // remaining, index 2. With none remaining, Max turns 0 into 1 and the last hero is shown;
        // an empty team gives index -1 and so the default value.
        Ui.Hero.ShowRole(report.P1.RoleIds.ElementAtOrDefault(report.P1.RoleIds.Count - Math.Max(1, report.Remain1)));
        Ui.Hero.ShowOutcome(won);
        Ui.Sides.Show([(report.P1, report.Remain1, Model.Standing.Left), (report.P2, report.Remain2, Model.Standing.Right)], ShowSide);
        UIMotion.Cascade(Ui.Sides.Select(side => side.Root));
        Ui.Bonus.Active = Model.Bonus != null;
        Ui.BonusIcon.Show(Model.Bonus?.Icon);
        // Without a bonus this becomes a bare plus sign, while Ui.Bonus is inactive.
        Ui.BonusAmount.Text = $"+{Model.Bonus?.Amount}";
    }

    private void ShowSide(UIFightResultComponents.Side side, (PlayerInfo Team, int Remain, string Standing) outcome)
    {
        side.Head.Show(outcome.Team.Look);
        side.PlayerName.Show(outcome.Team.Look);
        side.StandingIcon.Show(Model.Standing.Icon);
        side.Standing.Text = outcome.Standing;
        side.Team.Show(outcome.Team.RoleIds);
        Tween.Value(-EntryDistance, 0, EntrySeconds, x => side.Team.LocalPosition = new Vector2(x, 0)).WithTarget(side.Team).Unscaled();
        side.Team.MarkFallen(outcome.Team.RoleIds.Count - outcome.Remain);
    }
}
