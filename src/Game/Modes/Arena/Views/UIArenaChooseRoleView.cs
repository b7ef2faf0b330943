/*
 * Edits the arena team through a TeamDraft that is built on loading and works on Arena.UIRoleIDs.
 * Each opening loads the team from RTS before the draft takes it up. Saving writes it back and
 * posts the messages on which the challenge screen, the red dots and the ladder are brought up to
 * date.
 */
namespace Game.Modes.Arena;

/// <summary>The picker of the team that attacks and defends in the arena.</summary>
public sealed class UIArenaChooseRoleView : UIBaseView<UIArenaChooseRoleComponents>
{
    private TeamDraft _draft = null!;

    private static ArenaProxy Arena => ArenaProxy.GetInstance();

    protected override void OnLoadedFunction()
    {
        _draft = new TeamDraft(Ui.Board, PvpLineup.MaxRoleCount) { Candidates = () => RoleRoster.ByPower(null), CardsKeepOne = true };
        _draft.Changed.Add(() => Ui.Power.Show(Arena.UIRoleIDs));
        Ui.Save.Clicked.Add(OnClickSave);
        Ui.Rules.Clicked.Add(() => UIManorInfoView.Show("PVP战斗规则标题key01", "PVP战斗规则说明key01"));
    }

    protected override void OnOpenFunction()
    {
        Arena.LoadFromRts();
        _draft.Edit(Arena.UIRoleIDs);
    }

    protected override void OnOpenAnimationDoneFunction() => _draft.GlideToFreePlace();

    protected override void RefreshLocalizationFunction() => _draft.Show();

    private void OnClickSave()
    {
        // This comes before SaveToServer, so that the new team is in what is sent.
        Arena.SaveToRts();
        RTSManager.GetInstance().SaveToServer();
        CloseSelf();
        MSG_UI_REFRESH.Post(nameof(UIArenaChallengeView));
        MSG_ARENA_SHOW_RED_POINT.Post();
        MSG_ARENA_REQUEST_RANK_DATA.Post();
    }
}
