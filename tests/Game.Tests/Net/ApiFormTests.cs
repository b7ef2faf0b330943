/*
 * Holds what the game sends and understands against the literal forms in ApiForms. Check works
 * through one area: it sets the agreed reply, makes the game ask, waits until the reply has taken
 * effect and compares the sent text. EveryApiHasAForm finds the API names by reflection, so a new
 * API without a form is noticed.
 */
using System.Reflection;
using Server.Api;
using static Game.Config.GameConstants;

namespace Game.Tests;

public sealed class ApiFormTests : IDisposable
{
    // The tests of saves and of the clock cover these.
    private static readonly string[] FormsElsewhere = ["deletecord", "getrecord", "getservertime", "saverecord"];

    /// <summary>
    /// xUnit creates an instance of the class for each test, so no test sees the game state of
    /// another.
    /// </summary>
    private readonly TestGame _game = TestGame.Boot();

    public void Dispose() => _game.Dispose();

    [Fact]
    public void EveryApiHasAForm()
    {
        // Forms read live game state while they are built, such as the running sprint, so the game
        // has to be prepared first.
        _game.OwnEverything();
        var apis = typeof(ApiAttribute).Assembly.GetTypes().Select(type => type.GetCustomAttribute<ApiAttribute>()?.Name).OfType<string>();
        Assert.Empty(apis.Except(FormsElsewhere).Except(ApiForms.OfAll().Select(form => form.Api)));
    }

    [Fact]
    public void TheArenaSpeaksAsAgreed() => Check(ApiForms.OfTheArena);

    [Fact]
    public void TheLordSpeaksAsAgreed() => Check(ApiForms.OfTheLord);

    [Fact]
    public void TheHomeSpeaksAsAgreed() => Check(ApiForms.OfTheHome);

    [Fact]
    public void TheManorSpeaksAsAgreed() => Check(ApiForms.OfTheManor);

    [Fact]
    public void TheUnionSpeaksAsAgreed() => Check(ApiForms.OfTheUnion);

    [Fact]
    public void TheStarryBaseSpeaksAsAgreed() => Check(ApiForms.OfTheStarryBase);

    [Fact]
    public void TheNewsAndTheChatSpeakAsAgreed() => Check(ApiForms.OfTheNewsAndTheChat);

    [Fact]
    public void TheEventsSpeakAsAgreed() => Check(ApiForms.OfTheEvents);

    [Fact]
    public void TheBlocWarSpeaksAsAgreed() => Check(ApiForms.OfTheBlocWar);

    private void Check(Func<IEnumerable<ApiForm>> forms)
    {
        _game.OwnEverything();
        Game.Modes.Arena.ArenaProxy.GetInstance().Data.FirstLogin = Game.Modes.Lord.LordProxy.GetInstance().Data.FirstLogin = false;
        // Faults are collected instead of asserted at once, so that one run reports the whole
        // area.
        var faults = new List<string>();

        // The server knows nothing of the union that a reply has let the player join.
        _game.Allow("CT_SendChatMessageReq error");
        foreach (var form in forms())
        {
            _game.Network.Overrides[form.Api] = TestNetwork.Reply(form.Reply);
            form.Ask();
            // Waiting for the request as well matters, because the condition may already hold from
            // earlier state.
            var isUnderstood = _game.Host.RunUntil(() => _game.Network.Sent.ContainsKey(form.Api) && form.IsUnderstood(), limitSeconds: 70);
            if (_game.Network.Sent.GetValueOrDefault(form.Api) is not { } sent || !form.Allows(sent))
            {
                faults.Add($"{form.Api} was sent as {_game.Network.Sent.GetValueOrDefault(form.Api)}");
            }

            if (!isUnderstood)
            {
                faults.Add($"The reply to {form.Api} was not understood.");
            }

            // A form may have opened views or changed the game state; the next one starts from the
            // level again.
            GoHome();
        }

        Assert.True(faults.Count == 0, string.Join('\n', faults));
    }

    /// <summary>
    /// The state messages are posted just when the game is elsewhere; views are closed in either
    /// case.
    /// </summary>
    private void GoHome()
    {
        _game.Play(1);
        if (_game.StateId != GAME_STATE_LEVEL)
        {
            MSG_GAMESTATE_GOTO_SLIME.Post(null);
            MSG_GAMESTATE_TRANS_2_LEVEL.Post();
            _game.UntilState(GAME_STATE_LEVEL);
        }

        UIManagerExtension.CloseAllViewsWithoutDefaultMainViews();
        _game.Play(0.5);
    }
}
