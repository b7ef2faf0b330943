/*
 * Tracks the snacks with two indexes: CurrentIndex counts those eaten today, and VaildStartIndex
 * marks where the running blessing begins. AddBuff eats the next one and moves the shared end,
 * TryEnd closes a blessing that has run out, and a new day clears both indexes.
 */
namespace Game.Modes.Fishing;

/// <summary>The day's snacks: each adds a bonus and lengthens the one blessing, with which they all end.</summary>
public sealed class FishingFoodProxy : ArchiveStore<FishingFoodProxy, RTSFishingFood>
{
    public const int AdID = 903;
    private const int ClosingTime = 23 * TimeHelper.SecondsPerHour;

    /// <summary>Null once all are eaten, and in the last hour of the day.</summary>
    public FishFoodRow? Next => IsClosed ? null : Rows<FishFoodRow>.All.ElementAtOrDefault(Data.CurrentIndex);

    public static bool IsClosed => TimeHelper.GetTotalSecondsOfToday() >= ClosingTime;

    public long SecondsLeft => Data.HasStarted ? Math.Max(0, Data.EndStamp - TimeHelper.GetTimeStamp()) : 0;

    /// <summary>
    /// With three eaten and a start index of 1, the second and third snack count; without time
    /// left, none do.
    /// </summary>
    public IEnumerable<FishingBonus> Bonuses =>
        Rows<FishFoodRow>.All.Take(SecondsLeft > 0 ? Data.CurrentIndex : 0).Skip(Data.VaildStartIndex).Select(food => food.Bonus);

    public override void OnFinished() => MSG_PAST_DAYS.Listen(SingletonManager.UserScope, _ => OnPastDays());

    public void AddBuff()
    {
        // Ends a blessing that has run out first, or the new snack would lengthen it and revive
        // its bonuses.
        TryEnd();
        if (Rows<FishFoodRow>.All.ElementAtOrDefault(Data.CurrentIndex) is not { } food)
        {
            return;
        }

        if (!Data.HasStarted)
        {
            Data.HasStarted = true;
            // Both start at now, so two snacks of 600 seconds end 1200 seconds later.
            Data.StartStamp = Data.EndStamp = TimeHelper.GetTimeStamp();
        }

        Data.EndStamp += food.StackingTime;
        Data.CurrentIndex++;
    }

    [GameStep(GamePhase.Logic, 10)]
    public void TryEnd()
    {
        if (Data.HasStarted && SecondsLeft == 0)
        {
            (Data.HasStarted, Data.VaildStartIndex) = (false, Data.CurrentIndex);
            MSG_FISHING_FOOD_BLESS_END.Post();
        }
    }

    private void OnPastDays()
    {
        // Puts the end in the past, so that TryEnd closes a running blessing.
        Data.EndStamp = TimeHelper.GetTimeStamp() - 1;
        TryEnd();
        (Data.CurrentIndex, Data.VaildStartIndex) = (0, 0);
        MSG_FISHING_FOOD_REFRESH_FOOD.Post();
    }
}
