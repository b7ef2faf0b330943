using Protocol.@enum;
using ZubrTool;

namespace Game.Home;

/// <summary>The gift for linking an account to a sign-in platform, once for each account.</summary>
public static class BindAward
{
    public static DropResultItem Gift => new(DropContentItemType.Currency, Player.BindAwardType, Player.BindAwardCount);

    public static bool IsCollected => Record.AlreadyCollectFirstBindAward;

    public static bool CanCollect => !IsCollected
        && (Record.CouldCollectFirstBindAward || AccountSDKProxy.GetInstance().GetUserInfo() is { bindSDKInfoList.Count: > 0 });

    /// <summary>Whether the gift can still be had, which takes a platform to link to.</summary>
    public static bool IsOffered => CanCollect || (!IsCollected && VuVariRUV.Instance.HasPlatforms);

    /// <summary>The platform that the player is signed in with; null for a guest.</summary>
    public static LoginType? SignedInPlatform =>
        VuVariRUV.Instance.GetSDKUserInfo() is { UserPlatform: LoginType.Apple or LoginType.Facebook or LoginType.Google } login
            ? login.UserPlatform
            : null;

    private static RTSPlayerData Record => Player.GetInstance().PlayerData;

    [GameStep(GamePhase.Start, 3, 1)]
    public static void Init()
    {
        MSG_GAME_ARCHIVE_LOADED.Listen(SingletonManager.GameScope, OnArchiveLoaded);
        MSG_Account_BIND.Listen(SingletonManager.GameScope, Earn);
    }

    /// <param name="origin">The point of the canvas from which the gift flies to the top bar.</param>
    public static void Collect(Vector2 origin)
    {
        if (!CanCollect)
        {
            return;
        }

        Record.AlreadyCollectFirstBindAward = true;
        CoinProxy.GetInstance().AddCoinWithAnimation(
            Player.BindAwardType, Player.BindAwardCount, origin, isFree: false, flyingStartPosOnUI: true, CurrencyObtainPass.首绑奖励);
        UICommonTools.ShowRewards(new DropResult([Gift]));
    }

    private static void OnArchiveLoaded()
    {
        var platform = AccountSDKProxy.GetInstance().GetGameUserInfo()?.sdkUserInfo?.UserPlatform;
        if (platform is LoginType.Apple or LoginType.Facebook or LoginType.Google)
        {
            Earn();
        }
    }

    private static void Earn() => Record.CouldCollectFirstBindAward = true;
}
