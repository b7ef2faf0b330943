/*
 * Numbers the manor's coin sources and packages for analytics, which receives the plain integers,
 * so new entries belong at the end.
 */
namespace Game.Core;

public static partial class BIEventEnum
{
    public enum eManorCoinObtainPass
    {
        ChallengeSuccess = 1,
        StartingPoint,
        BankGP,
        ChanceGP_Plus,
        ChanceGP_Minus,
        BuildingUpgrade,
        PrisonGP_Minus,
        StepOnPlot,
        ParkingGP,
    }

    public enum eManorBoughtPackageType
    {
        Vip = 1,
        SmallPackage,
        BigPackage,
    }
}
