using System.Collections;
using Protocol.@enum;
using ZubrTool;

namespace Game.Flow;

/// <summary>Takes a launched game to the main level with nobody at the controls, for the command line and for tests.</summary>
public static class QuickStart
{
    /// <summary>Accepts the terms, skips intro, story and guides, and logs in as a guest. The routine ends on the main level.</summary>
    public static Routine Begin() => GameCoroutineUtil.Instance.StartCoroutine(Run());

    private static IEnumerator Run()
    {
        var player = Player.GetInstance();
        player.PlayerAgreedPrivatePolicyAndTermsofuse = true;
        player.SetVideoPlayed(GameConstants.VideoName_StartGame);
        StoryTeller.GetInstance().IsMuted = true;
        Tutorial.GetInstance().SkipTutorial(true);
        yield return Reach(GameConstants.GAME_STATE_LOGIN);

        // A second login within the same second is refused.
        yield return Wait.Until(() => AccountSDKProxy.GetInstance().Login(LoginType.Guest, OnLogin));
        yield return Reach(GameConstants.GAME_STATE_LEVEL);
    }

    private static Wait Reach(int stateId) => Wait.Until(() => GameControl.GetCurrentStateId() == stateId);

    private static void OnLogin(GameUserInfo? user, QVAuthError error)
    {
        if (user == null)
        {
            Log.Error($"The guest login failed: {error.MErrorMsg}");
            return;
        }

        MSG_UI_LOGIN_ALLOW_TO_ENTER_GAME.Post();
    }
}
