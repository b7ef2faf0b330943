using Game.Events.Activities;
using Game.Modes.Arena;
using Game.Modes.BlocWar;
using Game.Modes.Lord;
using Game.Modes.StarryBase;
using Game.Union;
using static Game.Config.GameConstants;

namespace Game.Tests;

/// <summary>What players meet with whose server answers slowly, out of order or not at all.</summary>
public sealed class LateAnswerTests : ContestTest
{
    // Its screens simply stay as they are.
    private const string Silent = "a union";

    // What is asked on the way, what the player does, and what they come to see.
    private static readonly Dictionary<string, (string Api, Action Go, Func<TestGame, bool> HasCome)> Ways = new()
    {
        [Silent] = ("getunioninfo", () => UnionProxy.GetInstance().Enter(), _ => Views.PanelIsOpen<UIUnionAddView>()),
        ["the lords"] = ("slavelist", () => Lord.Enter(() => { }), _ => Views.PanelIsOpen<UILordMainView>()),
        ["players to conquer"] = ("conquerablelist", () => Lord.OnGetSlave(), _ => Views.PanelIsOpen<UILordPlayerListView>()),
        ["the arena's ladder"] = ("pvprank", Reopen<UIArenaRankView>, game => game.IsShown("UIArenaRankView/Ladder")),
        ["the arena's rivals"] = ("pvpfightlist", Reopen<UIArenaChallengeView>, game => game.IsShown("UIArenaChallengeView/Act")),
        ["the star map"] = (
            "refreshseize", () => StarryBaseSystem.GetInstance().OpenStarryBaseMainView(), game => game.StateId == GAME_STATE_STARRY_BASE),
        ["the war"] = ("blocWarInfo", UIBlocWarEntryView.OnClickEntryButton, _ => Views.PanelIsOpen<UIBlocWarRandomGroupView>()),
        ["a leaderboard"] = (
            "stagerank", () => Reopen<UICommonPvpRankView>(new UIRankModel(RankType.STAGE)), game => game.IsShown("UICommonPvpRankView/Own")),
        ["a letter's goods"] = (
            "mailoperate", () => MailDataProxy.GetInstance().TryReceiveMails(["welcome"]),
            _ => MailDataProxy.GetInstance().GetMail("welcome") is { HasReceivedReward: true }),
    };

    private readonly HeldAnswers _answers;

    public LateAnswerTests()
    {
        // A war and a season run from Tuesday on.
        Sleep(72);
        Game.OwnEverything();
        Views.Open<UIBigMapView>();
        Game.Play(3);
        StarryBaseProxy.GetInstance().Data.AlreadyDisplayedRandomView = true;
        UIManagerExtension.CloseAllViewsWithoutDefaultMainViews();
        Game.Play(1);
        Toasts.Clear();
        _answers = new(Game);
    }

    public static IEnumerable<object[]> Waits =>
        from way in Ways.Keys from seconds in new[] { 2, 60, double.PositiveInfinity } select new object[] { way, seconds };

    private static LordProxy Lord => LordProxy.GetInstance();

    [Theory]
    [MemberData(nameof(Waits))]
    public void NobodyWaitsInVain(string place, double seconds)
    {
        var (api, go, hasCome) = Ways[place];
        _answers.Delay(api, seconds);
        go();
        Game.Play(12);
        Assert.Equal(seconds < 10, hasCome(Game));
        Assert.True(hasCome(Game) || Toasts.Count > 0 || place == Silent);
        Assert.False(Views.PanelIsOpen<UITopMaskView>() || (Views.PanelIsOpen<UICutSceneView>() && !hasCome(Game)));

        if (!hasCome(Game))
        {
            Game.Network.Overrides.Remove(api);
            go();
            Game.Until(() => hasCome(Game), place, limitSeconds: 5);
        }
    }

    private static void Reopen<T>() where T : UIBaseView => Reopen<T>(null);

    private static void Reopen<T>(UIModel? model) where T : UIBaseView
    {
        Views.Close<T>();
        Views.Open<T>(model);
    }
}
