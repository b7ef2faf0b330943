/*
 * Picks heroes on the team screen and on the picker of other modes and checks what is accepted,
 * saved and handed back. The constructor adds a weak Lumi and a strong Knoll to Rumbo and notes
 * the team of every restart message in _restarts. Working is the selection being edited, which
 * becomes the team only when it is saved.
 */
namespace Game.Tests;

public sealed class TeamScreenTests : RoleScreenTest
{
    private readonly List<List<int>> _restarts = [];

    public TeamScreenTests()
    {
        Own(Lumi);
        Own(Knoll, level: 20, stars: 4);
        MSG_LEVEL_GOTO_EPISODE_SEQUENTIAL.Listen(SingletonManager.GameScope, (_, team) => _restarts.Add(team));
    }

    private static List<int> Working => ChooseRoleProxy.GetInstance().UIRoleIDs;

    [Fact]
    public void TheTeamNeverEmptiesOverflowsOrTakesStrangers_AndOnlyASavedChangeCounts()
    {
        Unlock(SystemIds.TeamSlot2);
        Open<UIChooseRoleView>();

        // Only Lumi gets in: Rumbo is the last member and may not leave, Tawa is not owned, and
        // Knoll finds both places taken.
        Tap(Rumbo, "Place0", Tawa, Lumi, Knoll);
        Assert.Equal([Rumbo, Lumi], Working);

        Tap("UIChooseRoleView/Close");
        Open<UIChooseRoleView>();
        // Closing dropped the unsaved choice, so this saves the old team again and must not
        // restart the level.
        Tap("Save");
        Assert.Equal([Rumbo], ChooseRoleProxy.GetInstance().GetRoleIds());
        Assert.Empty(_restarts);
    }

    [Fact]
    public void SavingMakesTheFirstHeroLeadAndRestartsTheLevel()
    {
        Open<UIChooseRoleView>(new UIChooseRoleModel(6));
        Assert.False(Game.IsShown("Place4"));

        // Rumbo leaves only after two others have joined, since a lone hero cannot be removed.
        // Lumi moves up to the first place and thereby becomes the current hero.
        Tap(Lumi, Knoll, "Place0", "Save");
        Assert.Equal([Lumi, Knoll], _restarts[^1]);

        Game.Restart();
        Assert.Equal([Lumi, Knoll], ChooseRoleProxy.GetInstance().GetRoleIds());
        Assert.Equal(Lumi, Store.CurrentRoleID);
    }

    [Fact]
    public void ThePickerOffersItsCandidatesByPower_RefusesAnEmptyLineupAndHandsBackTheSameList()
    {
        List<int> lineup = [Rumbo];
        List<List<int>> results = [];
        MSG_STARRY_BASE_CHOOSE_ROLES_RESULT.Listen(SingletonManager.GameScope, (_, ids) => results.Add(ids));
        var view = Open<UIStarryBaseChooseRoleView>(
            new UIStarryBaseChooseRoleModel(eChooseRoleTAG.TowerRunning_Roles, 2, lineup, (_, ids) => results.Add(ids))
            {
                allRoleIDs = [212, Lumi, Rumbo, Knoll],
                constellationTowerId = 1,
            });
        Assert.Equal([Knoll, Rumbo, Lumi, 212], CardOrder(view));

        Tap("Place0", "Save");
        Assert.Equal(("0", false), (Game.TextOf("FinalPower"), Game.IsShown("Multiplier")));
        Assert.Equal(["Choose at least one hero"], Toasts);

        // 212 is refused although it is offered, Lumi and Knoll fill the two places, and Rumbo
        // comes too late.
        Tap(212, Lumi, Knoll, Rumbo);
        Assert.StartsWith("x 0.60", Game.TextOf("Multiplier"));
        Tap("Save");
        Assert.Equal([Lumi, Knoll], lineup);
        // One result comes from the message and one from the callback, and both must be the list
        // the opener passed in, edited in place.
        Assert.Equal([true, true], results.Select(result => ReferenceEquals(result, lineup)));
    }

    [Fact]
    public void LeavingThePickerTellsTheOpener()
    {
        var left = 0;
        // The save callback fails the test if it is called, so closing must reach the other
        // callback, and exactly once.
        Open<UIStarryBaseChooseRoleView>(
            new UIStarryBaseChooseRoleModel(eChooseRoleTAG.Lord_Roles, 4, [], (_, _) => Assert.Fail("Saved"), () => left++));

        Tap("UIStarryBaseChooseRoleView/Close");

        Assert.Equal(1, left);
    }
}
