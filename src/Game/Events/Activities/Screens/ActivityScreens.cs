using Game.Modes.DestroyBuilding;
using Game.Modes.Towers;
using static Game.Meta.ActivityType;

namespace Game.Events.Activities;

/// <summary>Which screen each kind of activity opens, and when it has news.</summary>
public static class ActivityScreens
{
    /// <summary>What the list shows, in its order. A party is a surprise until it starts.</summary>
    public static List<ActivityBundle> Listed() => [.. ActivitySystem.GetInstance().ActivityBundles.Values
        .Where(bundle => bundle.activityData.location == ActivitySystem.Location_GamingActivity)
        .Where(bundle => bundle.IsOpen || (bundle.activityState == ActivityState.PRE && !bundle.activityInfo.IsParty))
        .OrderBy(bundle => bundle.activityInfo.sortValue)];

    public static bool HasRedpoint(
        ActivityBundle bundle) => bundle.activityState == ActivityState.PLAY && bundle.activityInfo.activityType switch
        {
            DAY7TASK => SevenDaysTaskSystem.GetInstance().IsExistCompletedTask(),
            AKU => GrowthJournalSystem.GetInstance().HasRedpoint,
            NEWPASS => NewPassSystem.GetInstance().HasRedpoint,
            CRAZY_PARTY => ActivityCrazyPartyProxy.GetInstance().Shop.HasRedpoint,
            WEEKLY => ActivityWeeklySystem.HasRedpoint(bundle.activityInfo),
            COPY_PARTY => ActivityCopyPartyProxy.GetInstance().Shop.HasRedpoint,
            FISH_PARTY => ActivityFishPartyProxy.GetInstance().HasRedpoint,
            _ => false,
        };

    public static void Open(ActivityBundle bundle)
    {
        var model = new UIActivityModel(bundle);
        (string View, UIModel? Model) screen = bundle.activityInfo.activityType switch
        {
            DAY7TASK => (nameof(UI7DaysTaskView), new UI7DaysTaskModel(bundle.activityData.playTimestamp, bundle.LeftTime)),
            BATTLE => (nameof(UIDestroyBuildingView), null),
            AKU => (nameof(UIGrowthJournalView), null),
            NEWPASS => (nameof(UINewPassView), null),
            CRAZY_PARTY => (nameof(UIActivityCrazyPartyView), model),
            WEEKLY => (nameof(UIActivityWeeklyView), model),
            TOTER => (nameof(UITowerMainView), null),
            COPY_PARTY => (nameof(UIActivityCopyPartyView), model),
            FISH_PARTY => (nameof(UIActivityFishPartyView), model),
            _ => (nameof(UIActivityCenterView), model),
        };
        BIEventHelper.SendEvent("Activity", ("activity_id", bundle.activityInfo.Id));
        UIManager.GetInstance().Open(screen.View, screen.Model);
    }

    /// <summary>A party introduces itself once a day, anything else once in its run.</summary>
    [GameStep(GamePhase.StartUp, 52, 1)]
    public static void OpenPopup_Login()
    {
        foreach (var bundle in ActivitySystem.GetInstance().ActivityBundles.Values)
        {
            if (UIManagerExtension.MayInterrupt && bundle.activityInfo.isPopup
                && (bundle.activityInfo.IsParty ? TakeDailyTurn(bundle) : TakeOnlyTurn(bundle.activityData)))
            {
                UIManager.GetInstance().Open<UIActivityPopupView>(new UIActivityModel(bundle));
            }
        }
    }

    private static bool TakeDailyTurn(ActivityBundle party)
    {
        var key = $"PartyPopup{party.activityInfo.activityType}";
        if (party.activityState != ActivityState.PLAY || WrongClock.IsOfToday(Player.GetInstance().GetPlayerPrefsInt(key)))
        {
            return false;
        }

        Player.GetInstance().SetPlayerPrefsInt(key, (int)TimeHelper.GetTimeStamp());
        return true;
    }

    private static bool TakeOnlyTurn(ActivityData run)
    {
        var isFirst = run.showInfoCount == 0;
        run.showInfoCount = 1;
        ActivitySystem.GetInstance().Data.SetDirty();
        return isFirst;
    }
}
