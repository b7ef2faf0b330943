/*
 * Covers two collections that strengthen the hero: stars lit for promoted heroes, which also wake
 * a fighting spirit, and illustration entries whose level follows the props they hold. Each test
 * sets levels directly in the growth systems, raises the collection through its screen and
 * compares the attack before and after.
 */
using Game.Events.Holy;

namespace Game.Tests;

public sealed class CollectionTests : GrowthTest
{
    private const int Rumbo = 100;
    private const int SunnySpark = 1900001;

    [Fact]
    public void LitStarsRaiseTheBonusAndWakeASpiritThatFights()
    {
        Unlock(SystemIds.Collections);
        var stars = CollectionProxy.GetInstance().Data.NewLightDic;
        Assert.All(Rows<CollectionTableData>.All, hero => Assert.Equal(Enumerable.Repeat(0, 10), stars[hero.id].Values()));
        RoleProxy.GetInstance().Logic.AddRolePromotionLevel(Rumbo, 3);
        MSG_ROLE_PROMOTE_DONE.Post(Rumbo);
        Game.Play(1);
        // Read after the promotion, so the ratio below, about 1.023, measures the lighting alone.
        var attack = Attack;
        Views.Open<UICollectionView>();
        Game.Play(1);
        Tap("Group1001", "Light");
        Assert.Equal(1.059 / 1.035, (Attack / attack).ToDouble(), 3);

        var cast = false;
        PvpPlayerInfoModel? profile = null;
        // Unlike the inherited Restart, this one does not pause the fight again, and the spirit
        // needs a running fight to cast its skill.
        Game.Restart();
        NetWorkHelper.Request<PvpPlayerInfoModel>("showplayer", reply => profile = reply, null, ("playerId", User.UserID));
        // Other skills deal damage too; accumulating with |= keeps a later one from clearing the
        // flag.
        MSG_SKILL_DAMAGE.Listen(SingletonManager.UserScope, (skill, _) => cast |= skill == SunnySpark);
        Assert.Equal([SunnySpark, -1, -1, -1], HolyProxy.GetInstance().SkillCaster.SkillList);
        Game.Until(() => cast, "the spirit's skill");
        Assert.Single(PlayerBelongings.Lists(profile!).Single(list => list.TitleKey == "玩家信息key07").Things);
    }

    /// <summary>The entry holds one skill with fewer levels than the others.</summary>
    [Fact]
    public void AnEntryWhoseFirstPropIsAtItsTopAsksForNoMore()
    {
        const int Entry = 201;
        var props = SystemsManager.GetInstance().PropGrowthSystem;
        var items = GameServer.GetInstance().TableCache.EcCacheData.GetItemIdsInIllustration(Entry);
        foreach (var item in items)
        {
            props.SetPropLevel(item, props.tableDatas.GetPropTableData(item)!.maxLevel);
        }

        // Raises the entry beforehand, so that the tap below finds nothing left to gain and must
        // answer with the toast.
        SystemsManager.GetInstance().Illustration.LevelUp(Entry);
        Unlock(SystemIds.Illustrations);
        Tap(nameof(UIIllustrationEntranceView), "Type2", $"Entry{Entry}/LevelUp");

        var row = Game.Host.Require<Widget>($"Entry{Entry}");
        Assert.Equal(["Lv.80", "Lv.100", "Lv.100", "Lv.100"], row.GetAllBelow<ItemCard>().Select(card => card.Count.Text));
        Assert.Equal(["Already at the top level!"], Toasts);
    }

    [Fact]
    public void AnEntryOfTheBookRisesToItsLowestPropAtOnceAndKeepsItsBonus()
    {
        var props = SystemsManager.GetInstance().PropGrowthSystem;
        Unlock(SystemIds.Illustrations);
        props.SetPropLevel(4004, 5);
        props.SetPropLevel(5004, 3);
        Game.Play(1);
        // The props' own gains are already in this attack. One tap then lifts the entry to 3, the
        // lower of 5 and 3, after which nothing is left to raise.
        var attack = Attack;
        Tap(nameof(UIIllustrationEntranceView), "Entry103/LevelUp");
        Restart(0);

        Assert.Equal(1.03, (Attack / attack).ToDouble(), 3);
        Assert.False(IllustrationHelper.HasEnableLevelUpIllustration());
    }
}
