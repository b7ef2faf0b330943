using Game.Events.Holy;

namespace Game.Core;

public static partial class BIEventHelper
{
    public static void SendEnterHoly(int tab) => SendEvent("EnterPet", ("enter_pet_tab", tab));

    /// <param name="type">1 for a level, 2 for a stage.</param>
    public static void SendHolyBoost(int type) => SendEvent(
        "PetLevel", ("pet_level_type", type), ("pet_level", HolyRuntime.Current.holyLevel), ("pet_star", HolyRuntime.Current.holyStage));

    /// <param name="type">1 for composing, 2 for a level, 3 for a star.</param>
    public static void SendHolyMysticBoost(int type, MysticMember mystic) =>
        SendEvent("Magic", ("magic_type", type), ("magic_id", mystic.id), ("magic_level", mystic.level), ("magic_star", mystic.star));

    public static void SendHolyDrawScore(int checkpoint) =>
        SendEvent("MagicIntegral", ("magic_integral_type", 1), ("magic_integral_grid", checkpoint));

    /// <param name="trigger">"-1" after the login, "1" when the card is looked at, "2" when a gift is collected.</param>
    public static void SendHolyVipEvent(string trigger) => SendEvent(
        "PetMember",
        ("petmember_triggers", trigger),
        ("petmember_time", SecondsLeft(GlobalBuffType.HolyVip)),
        ("petmember_holyrealmid", HolyProxy.GetInstance().Data.WishPieceId));

    [GameStep(GamePhase.StartUp, 46, 3)]
    internal static void SendHolyVipLogin() => SendHolyVipEvent("-1");
}
