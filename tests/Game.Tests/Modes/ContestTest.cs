using Game.Debug;
using Server.Lord;
using static Game.Config.GameConstants;

namespace Game.Tests;

/// <summary>A player who gets to the fighting modes over the big map.</summary>
public abstract class ContestTest : GrowthTest
{
    protected void EnterBanner(string entry, string systemId)
    {
        Unlock(systemId);
        Views.Open<UIBigMapView>();
        Game.Play(1);
        ((Button)Views.GetPanelView<UIBigMapView>().Root!.Require<Widget>(entry).Require<Widget>("Enter")).Clicked.Raise();
        Game.Play(1);
    }

    /// <summary>Makes the player one who has come so far, and lets the fight run.</summary>
    protected void PlayAtLevel(int level)
    {
        FastForward.PastLevel(level);
        TestGame.ResumeFight();
        Game.Play(2);
        UIManagerExtension.CloseAllViewsWithoutDefaultMainViews();
    }

    protected void SkipReplay()
    {
        Game.UntilState(GAME_STATE_STORY);
        Game.Play(3.5);
        Tap("Skip");
        Game.Until(() => Game.IsShown("Confirm"));
        Game.Play(1);
    }

    protected void LeaveReplay()
    {
        Tap("Confirm");
        Game.UntilState(GAME_STATE_LEVEL);
        Game.Play(1);
    }

    /// <summary>Has the server give the player a sidekick, whom a game that runs already does not know of yet.</summary>
    protected void ConquerSomebody()
    {
        var me = long.Parse(User.UserID);
        Game.Network.Backend.Get<LordStore>().Visit(me, (realm, _) =>
        {
            realm.Conclude(me, realm.Near(me, other => realm.LordOf(other) == 0).First(), AttackType.conquer, won: true);
            return 0;
        });
    }
}
