/*
 * Decides for activities of different kinds which are listed, which show a dot, which screen model
 * they open with and which introduce themselves at login. Each question is answered from the
 * bundle's state and its info, with a switch on the activity type where the kinds differ. The
 * class holds no state of its own; the day of a party's last introduction is kept in the player's
 * preferences.
 */
using static Game.Meta.ActivityType;

namespace Game.Events.Activities;

/// <summary>What the list of activities shows, what it opens, and when an activity has news.</summary>
public static class ActivityScreens
{
    /// <summary>What the list shows, in its order. A party is a surprise until it starts.</summary>
    public static List<ActivityBundle> Listed() => [.. ActivitySystem.GetInstance().ActivityBundles.Values
        .Where(bundle => bundle.activityData.location == ActivitySystem.Location_GamingActivity)
        .Where(bundle => bundle.IsOpen || (bundle.activityState == ActivityState.PRE && !bundle.activityInfo.IsParty))
        .OrderBy(bundle => bundle.activityInfo.sortValue)];

    /// <summary>
    /// An activity that is not in PLAY has no dot, whatever its own system says. Types without an
    /// arm of their own get one when they have a level and a ticket is at hand.
    /// </summary>
    public static bool HasRedpoint(
        ActivityBundle bundle) => bundle.activityState == ActivityState.PLAY && bundle.activityInfo.activityType switch
        {
            DAY7TASK => SevenDaysTaskSystem.GetInstance().IsExistCompletedTask(),
            AKU => GrowthJournalSystem.GetInstance().HasRedpoint,
            NEWPASS => NewPassSystem.GetInstance().HasRedpoint,
            CRAZY_PARTY => ActivityCrazyPartyProxy.GetInstance().HasRedpoint,
            WEEKLY => ActivityWeeklySystem.HasRedpoint(bundle.activityInfo),
            COPY_PARTY => ActivityCopyPartyProxy.GetInstance().HasRedpoint,
            FISH_PARTY => ActivityFishPartyProxy.GetInstance().HasRedpoint,
            _ => bundle.activityInfo.HasLevel && ActivitySystem.GetInstance().HasTicket(bundle),
        };

    public static void Open(ActivityBundle bundle)
    {
        var info = bundle.activityInfo;
        ActivitySystem.GetInstance().SendToBI_OpenPanel(info.Id);
        // The arms are tried in order, so the seven days' tasks get their own model even if that
        // activity also has a level. An activity that matches neither arm is opened without a
        // model.
        UIManager.GetInstance().Open(info.openPrefab, info switch
        {
            { activityType: DAY7TASK } => new UI7DaysTaskModel(bundle.activityData.playTimestamp, bundle.LeftTime),
            { activityType: WEEKLY or CRAZY_PARTY or COPY_PARTY or FISH_PARTY } or { HasLevel: true } => new UIActivityModel(bundle),
            _ => null,
        });
    }

    /// <summary>A party introduces itself once a day, anything else once in its run.</summary>
    [GameStep(GamePhase.StartUp, 52, 1)]
    public static void OpenPopup_Login()
    {
        foreach (var bundle in ActivitySystem.GetInstance().ActivityBundles.Values)
        {
            // The order of the conditions matters: TakeDailyTurn uses up the day's turn when it
            // succeeds, so it must come after the checks that could still prevent the pop-up.
            // MayInterrupt is read anew for each bundle, as a pop-up opened in an earlier round
            // may change it.
            if (UIManagerExtension.MayInterrupt && bundle.activityInfo.isPopup
                && (bundle.activityInfo.IsParty ? TakeDailyTurn(bundle) : ActivitySystem.GetInstance().OnShowInfo(bundle)))
            {
                UIManager.GetInstance().Open<UIActivityPopupView>(new UIActivityModel(bundle));
            }
        }
    }

    /// <summary>
    /// Tests and takes the turn in one call: a true result has already stored the present time, so
    /// a second call on the same day returns false. The key is built from the activity type, so
    /// parties of one type share a turn.
    /// </summary>
    private static bool TakeDailyTurn(ActivityBundle party)
    {
        var key = $"PartyPopup{party.activityInfo.activityType}";
        // A party that is not yet in play returns before anything is stored and keeps its turn for
        // later that day.
        if (party.activityState != ActivityState.PLAY || WrongClock.IsOfToday(Player.GetInstance().GetPlayerPrefsInt(key)))
        {
            return false;
        }

        Player.GetInstance().SetPlayerPrefsInt(key, (int)TimeHelper.GetTimeStamp());
        return true;
    }
}
