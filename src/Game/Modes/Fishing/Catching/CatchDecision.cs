/*
 * Settles a cast in one pass. Cast draws an item by bait and weight, then its length, kingship and
 * escape, and writes all of it to FishingResultProxy. Catches that stay on then go through Record,
 * which compares them with the saved records. The pond's cast counter moves last, so WeightOf
 * works with the number of casts before this one.
 */
using static Game.Modes.Fishing.FishingAttributeFormula;

namespace Game.Modes.Fishing;

/// <summary>Decides the whole outcome of a cast at its start: what bites, how long it is, and whether it gets away.</summary>
public static class CatchDecision
{
    private static FishPondProxy Ponds => FishPondProxy.GetInstance();

    private static FishingResultProxy Result => FishingResultProxy.GetInstance();

    public static void Cast()
    {
        // Drawn before the bait is used up, or the last piece of a bait could not catch its fish.
        var item = RandomItem();
        // A king is rolled for fish alone, and the next line spares it the escape roll.
        var (length, isKing) = (RandomLength(item), item.IsFish && IsFishKing());
        var escape = isKing ? null : RollEscape(item);
        // CatchItem clears the escape of the last cast, so it must run before CatchNothing; Record
        // also reads the tag and length from here.
        Result.CatchItem(item.ID, length, isKing ? FishingConstant.FISHING_FISH_TAG_KING : FishingConstant.FISHING_FISH_TAG_NONE);
        BIEventHelper.SendNewFish(Result.Fish, escape);
        if (IsUseBait())
        {
            FishBaitSystem.ConsumeFishBait(1);
        }

        if (escape is { } phase)
        {
            Result.CatchNothing(phase);
        }
        else
        {
            Record(item, length);
        }

        Ponds.AddFishingTimes();
        SoundManager.GetInstance().PlayOneshotSound("fish-cast");
    }

    public static FishingItemTableData RandomItem()
    {
        var (bait, casts) = (FishBaitProxy.GetInstance().CurrentFishBaitID, Ponds.GetFishingTimes());
        // A negative FishBait bites on any bait.
        var biting = Ponds.Current.Items.Where(item => item.FishBait < 0 || item.FishBait == bait).ToList();
        return WeightedDraw.Pick(biting, item => WeightOf(item, casts));
    }

    public static int WeightOf(FishingItemTableData item, int casts)
    {
        // With stage values of 10 and 20, casts 0 to 9 use Weight1, 10 to 20 Weight2, and 21
        // onwards Weight3.
        var weight = casts < FishBaseConfig.Int(FishParameter.CastStages) ? item.Weight1
            : casts <= FishBaseConfig.Int(FishParameter.CastStages, 2) ? item.Weight2 : item.Weight3;
        return (int)(weight + GetAdjustGroupRate(item.Group, weight));
    }

    /// <summary>Draws several lengths and prefers those near the typical one; good tackle raises both that and the least.</summary>
    public static int RandomLength(FishingItemTableData item)
    {
        var count = FishBaseConfig.Int(FishParameter.LengthSamples);
        if (item.LengthMax < 0 || count < 1)
        {
            return 0;
        }

        var pond = Ponds.Current;
        // Where the pond's range is empty this can be 0/0, and the NaN then counts as full skill
        // below.
        var skill = (GetAdjustBigFishRate() - pond.FishPondConstantMin) / (pond.FishPondConstantMax - pond.FishPondConstantMin);
        var reach = (float.IsNaN(skill) ? 1 : Math.Clamp(skill, 0, 1)) * pond.FishPondConstant;
        // For lengths 100 to 200 with median 150, a reach of 0.5 gives a least of 150 and a middle
        // of 175.
        var least = Math.Min(item.LengthMax, item.LengthMin + (int)MathF.Round(reach * (item.LengthMax - item.LengthMin)));
        var middle = item.LengthMedian + (int)MathF.Round(reach * (item.LengthMax - item.LengthMedian));
        var samples = Enumerable.Range(0, count).Select(_ => Rng.Range(least, item.LengthMax + 1)).ToList();
        return samples.Contains(middle) ? middle : PickNear(samples, middle);
    }

    /// <summary>
    /// Weighs samples by 1 / distance from the middle: for 175, a 170 weighs 0.2 and a 185 weighs
    /// 0.1, so 170 wins two times in three. No sample may equal the middle, as its weight would be
    /// infinite; the caller returns that case itself.
    /// </summary>
    private static int PickNear(List<int> samples, int middle)
    {
        var roll = Rng.Value * samples.Sum(sample => 1f / Math.Abs(sample - middle));
        foreach (var sample in samples)
        {
            roll -= 1f / Math.Abs(sample - middle);
            if (roll <= 0)
            {
                return sample;
            }
        }

        // Rounding can leave the roll just above zero after the last sample.
        return samples[^1];
    }

    /// <summary>
    /// Null means that it stays on. The violent roll is made if the first one fails and the item
    /// has that phase.
    /// </summary>
    private static FishingPhase? RollEscape(FishingItemTableData item)
    {
        if (Rng.Range(0, Certain) < GetAdjustFocusRate(item.BreakFreeRate))
        {
            return FishingPhase.BreakFree;
        }

        var snaps = item.HasBreakFreeViolentlyPhase && Rng.Range(0, Certain) < GetAdjustStrengthRate(item.BreakFreeViolentlyRate);
        return snaps ? FishingPhase.BreakFreeViolently : null;
    }

    private static void Record(FishingItemTableData item, int length)
    {
        if (FishingItemRecordProxy.GetInstance().Data.TryNewRecord(item.ID, length, Result.Data.FishTag))
        {
            Result.CacheNewRecord();
        }

        if (FishingIllustrationProxy.GetInstance().AddItem(item.ID))
        {
            Result.CacheNewIllustration();
        }

        Ponds.TryNewRecord(item.ID, length, Result.Data.FishTag);
        MSG_FISHING_GET_ITEM.Post(item.ID, Result.Fish.Length, Result.Data.FishTag, Ponds.CurrentFishPondID);
    }
}
