namespace Game.Core;

/// <summary>The codes that analytics events carry; they are sent as plain integers. A feature adds its own in its own folder.</summary>
public static partial class BIEventEnum
{
    public enum eStageOfEnterGame
    {
        ProgressBarStart = 1,
        ProgressBarEnd,
        EnterButtonShown,
        EnterButtonClicked,
        MainScreenEntered,
    }

    public enum eWindowShowID
    {
        ChallengeFailedID = 1,
        LoginPopupShlefID = 8,
        ADFreePopupShlefID,
    }

    public enum eActivityThemeCommonEventType
    {
        PassLevel = 1,
        BuyPassSuccessed,
        BuyRolePackageSuccessed,
        BuyCoinPackageSuccessed,
        BuyRoleRisingStarPackageSuccessed,
        BuyHolyPackageSuccessed,
    }
}
