/*
 * Covers the spirits of a fair's run: which are granted, which slots they stand in, and what that
 * does to the skills. The saved HolyData is changed by hand and Init of the theme's systems is
 * called to read it back, or the current ActivityHolySystem is asked to move a spirit. The effect
 * is then read from the saved slots, the skill caster and the granted skill ids, which have to
 * agree.
 */
using Game.Events.Fair;
using Game.Events.Holy;

namespace Game.Tests;

public sealed class ThemeSpiritTests : GrowthTest
{
    private const int Ape = 3500001;
    private const int Mermaid = 3500002;
    private const int Ungranted = 3500003;

    private static RTSHoly Saved => ActivityThemeProxy.CurrentStorageHelper.HolyData;

    private static IReadOnlyList<int> Granted => SystemsManager_ActivityTheme.GetInstance().skillmentSystem.ProxyLogic.SystemSkillIds;

    [Fact]
    public void ASavedRunIsRepairedAndSpiritsMoveBetweenItsOpenSlots()
    {
        ThemeSamples.GatherSpirits();
        Reach(level: 12);
        ActivityHolySystem.IssueMystic(Mermaid);
        // Builds a bad save: a spirit placed twice, an unknown id 77, one that was never granted,
        // and six slots. Init must cut this down to four, keep the first Ape and blank the rest.
        Saved.Presence.Clear();
        Array.ForEach([Ape, Ape, 77, Ungranted, 0, 0], Saved.Presence.Add);
        Saved.AllMystic.Add(new RTSMystic { Id = 77 });
        SystemsManager_ActivityTheme.GetInstance().Init(ActivityThemeProxy.CurrentStorageHelper);
        var spirits = ActivityHolySystem.Current!;

        Assert.Equal([Ape, 0, 0, 0], Saved.Presence);
        // Of the four spirits' slots only two are open at level 12, which is why the skill caster
        // lists two entries while the save has four.
        Assert.Equal((4, 2), (spirits.Mystics.Count, spirits.UnlockedSlotCount));
        Assert.Equal([Ape, 0], HolyProxy.GetInstance().SkillCaster.SkillList);

        // Ape moves from the first slot to the second without leaving a copy behind, and Mermaid
        // then takes the slot set free.
        spirits.SetPresence(1, Ape);
        spirits.AutoPresence(Mermaid);
        Assert.Equal([Mermaid, Ape, 0, 0], Saved.Presence);
        Assert.Contains(Mermaid, Granted);
        // All three refusals have a different reason: already placed, not granted, and no open
        // slot left.
        Assert.False(spirits.CanPresence(Mermaid) || spirits.CanPresence(Ungranted) || spirits.Vacancy());

        spirits.AutoUnpresence(Mermaid);
        // The emptied slot stays as a 0, so Ape keeps its place and does not move up.
        Assert.Equal([0, Ape], HolyProxy.GetInstance().SkillCaster.SkillList);
        Assert.DoesNotContain(Mermaid, Granted);
    }

    [Fact]
    public void ASpiritThatItsThemeNoLongerHasLosesItsSkill()
    {
        const int parrot = 3500005;
        ThemeSamples.GatherSpirits();
        Saved.Presence[1] = parrot;
        // Equips the skill as well as saving the slot, since a repair that cleaned only the slot
        // would leave the skill working.
        SystemsManager_ActivityTheme.GetInstance().skillmentSystem.EquipBySystem(parrot);

        SystemsManager_ActivityTheme.GetInstance().Init(ActivityThemeProxy.CurrentStorageHelper);

        Assert.DoesNotContain(parrot, Granted);
    }

    [Fact]
    public void ArrivalsLightTheTabOneAtATime()
    {
        ThemeSamples.GatherSpirits();
        Reach(level: 8);
        // Forgets which arrivals have been seen and puts out the light, so that the next level
        // update has something new to report.
        Saved.RedSet.Clear();
        ActivityHolySystem.Current!.HideRedPoint();

        MSG_EPISODE_UPDATE.Post(ActivityThemeProxy.CurrentStorageHelper.CurrentEpisodeID, 0);
        Assert.True(ActivityHolySystem.Current.RedPoint);
        ActivityHolySystem.Current.HideRedPoint();
        // The same level is posted again: the arrival has been noted, so the light must stay out.
        MSG_EPISODE_UPDATE.Post(ActivityThemeProxy.CurrentStorageHelper.CurrentEpisodeID, 0);
        Assert.False(ActivityHolySystem.Current.RedPoint);
    }

    /// <summary>
    /// Levels count from 1 within the run's theme, and the list from 0. It only changes the saved
    /// level; a caller must run Init or post the update for the systems to notice.
    /// </summary>
    private static void Reach(int level)
    {
        var run = ActivityThemeProxy.CurrentStorageHelper;
        run.CurrentEpisodeID =
            LevelTableDataCenter.GetInstance().activityThemeLevelHelper.GetLevelIDsByThemeID(run.ThemType)[level - 1];
    }
}
