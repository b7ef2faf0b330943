/*
 * Checks from a booted game that offered jumps lead to something visible, and that a defeat window
 * which doesn't open still runs its callback. The jump test walks the system table, returns to the
 * level before each jump and makes it from an open window. It then looks for a new view or an
 * explanation, and for errors in the log.
 */
namespace Game.Tests;

/// <summary>Nothing that the player is shown may lead to a feature that the game lacks.</summary>
public sealed class DeadEndTests : IDisposable
{
    private readonly TestGame _game = TestGame.Boot();

    private static UIManager Manager => UIManager.GetInstance();

    public void Dispose() => _game.Dispose();

    [Fact]
    public void EveryJumpThatIsOfferedArrivesSomewhere()
    {
        SystemManagement.GetInstance().OpenSystemByGM();
        TestGame.PauseFight();
        var offered = TableDatas.GetRows(SystemCsv.TableName).Select(row => row.ID).Where(FeatureJumps.Exists).ToList();
        // Without a known entry, an empty list would let the loop below pass unchecked.
        Assert.Contains(SystemIds.Roles, offered);

        // The way to the activities is the main screen itself, where their entries are.
        foreach (var systemId in offered.Where(id => id != SystemIds.Activities && SystemManagement.IsSystemOpen(id)))
        {
            UIManagerExtension.InterfaceJumpFunction("0");
            _game.UntilState(GameConstants.GAME_STATE_LEVEL);
            _game.Play(0.5);
            // Cleared after the way home, so that errors found below stem from this round's jump.
            _game.Host.ClearLog();
            // Ends the listener with the round; otherwise earlier ones would go on setting their
            // own flags.
            using var listening = new Scope();
            var wasExplained = false;
            MSG_UI_TIPSBAR_SHOW.Listen(listening, _ => wasExplained = true);
            Manager.Open<UIRingView>();
            _game.Play(0.5);

            UIManagerExtension.InterfaceJumpFunction(systemId);
            _game.Play(1);

            Assert.True(wasExplained || !Manager.IsAtMainViewScene(), $"The jump to {systemId} leads nowhere.");
            // The ring window may stay in front only if it is itself the target; elsewhere it must
            // be closed or covered by a later view.
            Assert.True(
                systemId == SystemIds.Rings || !Manager.PanelIsOpen<UIRingView>() || Manager.ActiveViews[^1] is not UIRingView,
                $"The jump to {systemId} leads behind the window that it was made from.");
            Assert.DoesNotContain(_game.Host.Logged, entry => entry.Level >= LogLevel.Error);
        }
    }

    [Fact]
    public void ADefeatWindowThatIsRefusedStillPaysWhatItOwes()
    {
        var payouts = 0;
        UIChallengeFailedView.Show(GameConstants.LEVEL_TYPE_MAIN);
        _game.Play(1);
        Manager.Close<UIChallengeFailedView>();

        UIChallengeFailedView.Show(GameConstants.LEVEL_TYPE_ENDLESS_DUNGEON, () => payouts++);
        _game.Play(1);

        // One payout with the window closed means that the callback ran without the player seeing
        // the window.
        Assert.Equal((1, false), (payouts, Manager.PanelIsOpen<UIChallengeFailedView>()));
    }
}
