using static Game.Modes.Fishing.FishingAttribute;

namespace Game.Modes.Fishing;

/// <summary>Turns the fishing attributes into the numbers that a cast uses.</summary>
public static class FishingAttributeFormula
{
    public const int Certain = 10000;

    public static float GetAdjustBigFishRate() => FishingAttributeManager.GetValue(BIG_FISH_RATE);

    public static float GetAdjustWaitTime(float time) => (1 - Scaled(SPEED, FishParameter.SpeedFactor)) * time;

    /// <summary>The bonus to a draw weight; a group without an attribute of its own gets its weight once more.</summary>
    public static float GetAdjustGroupRate(FishingGroup group, float rate) => Math.Max(0, rate * group switch
    {
        FishingGroup.SmallFish => Scaled(SMALL_FISH_HUNTER, FishParameter.SmallFishFactor),
        FishingGroup.MidFish => Scaled(MID_FISH_HUNTER, FishParameter.MidFishFactor),
        FishingGroup.BigFish => Scaled(BIG_FISH_HUNTER, FishParameter.BigFishFactor),
        FishingGroup.AquaticOrganisms => Scaled(BIOLOGIST, FishParameter.BiologistFactor),
        FishingGroup.MiscellaneousItem => Scaled(KEEN_EYE, FishParameter.KeenEyeFactor),
        FishingGroup.SailingLog => FishingAttributeManager.GetValue(LUCK),
        _ => 1,
    });

    /// <summary>The chance of an escape in the first struggle.</summary>
    public static int GetAdjustFocusRate(int rate) => Escape(rate, Scaled(STRENGTH, FishParameter.StrengthFactor));

    /// <summary>The chance of an escape in the violent struggle.</summary>
    public static int GetAdjustStrengthRate(int rate) => Escape(rate, Scaled(FOCUS, FishParameter.FocusFactor));

    public static bool IsUseBait() => !Rng.Chance(FishingAttributeManager.GetValue(PROFICIENT));

    public static int GetAdjustPrice(int price) => (int)((Scaled(FISHMAN, FishParameter.PriceFactor) + 1) * price);

    public static bool IsFishKing() => Rng.Chance(Scaled(FISH_KING, FishParameter.KingFactor));

    private static float Scaled(FishingAttribute key, FishParameter factor) =>
        FishingAttributeManager.GetValue(key) * FishBaseConfig.Float(factor);

    private static int Escape(int rate, float grip)
    {
        var ponds = FishPondProxy.GetInstance();
        return Math.Max(0, (int)(ponds.GetFishPondVip_SuccessAddition(ponds.CurrentFishPondID) * rate) - (int)MathF.Round(grip * Certain));
    }
}
