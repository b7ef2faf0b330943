/*
 * Checks rings: the attack they give, changing them, melting spares for essence and the skill of
 * the worn one. RingProxy stores rings under instance numbers, which AddRing returns and EquipRing
 * expects, while RingSystem equips, melts and calculates.
 */
using static Game.Config.GameConstants;

namespace Game.Tests;

public sealed class RingTests : GrowthTest
{
    private static RingSystem Rings => SystemsManager.GetInstance().ringSystem;

    private static RingProxy Store => RingProxy.GetInstance();

    [Theory]
    [InlineData(10, 0.0929)]
    [InlineData(60, 0.1968)]
    [InlineData(100, 0.2440)]
    public void TheBonusGrowsByPowersUpToLevelSixtyAndThenEvenly(int level, double bonus) =>
        Assert.Equal(bonus, RingSystem.CalculateRingATK(Store.GetRingItemData(Store.AddRing(1, level, []))!), 3);

    [Fact]
    public void ChangingRingsLeavesNothingOfTheOldOne()
    {
        var attack = Attack;
        // The same effect three times, twice marked true and once false. HandleTheSames(true, ...)
        // must merge the first two into one entry of 0.05 + 0.03 = 0.08 and leave the 0.5 out.
        var first = Store.AddRing(10, 0, [("1&101&210", 0.05f, true), ("1&101&210", 0.03f, true), ("1&101&210", 0.5f, false)]);
        Rings.EquipRing(first);
        Restart(0);
        Assert.Equal(2, (Attack / attack).ToDouble(), 3);
        Assert.Equal(0.08, Assert.Single(RingSystem.HandleTheSames(true, Store.CurrentRing!)).Value, 4);

        Rings.EquipRing(Store.AddRing(1, 0, []));
        Assert.Equal(1.08, (Attack / attack).ToDouble(), 3);
        // Of the skills in this number range just the new ring's may remain.
        Assert.Equal([1700201], SystemsManager.GetInstance().skillmentSystem.ProxyLogic.SystemSkillIds.Where(id => id > 1700000));
    }

    [Fact]
    public void SpareRingsAreMeltedToEnhanceTheWornOne()
    {
        List<int> melted = [];
        MSG_RING_BATCH_DELETE.Listen(SingletonManager.UserScope, melted.AddRange);
        // Instance numbers run from 1 in the order of adding, so the kinds 1, 3, 5 and 2 become
        // rings 1 to 4.
        Array.ForEach([1, 3, 5, 2], kind => Store.AddRing(kind, 5, []));
        Unlock(SystemIds.Rings);
        RoleFeatures.GetInstance().Ring.Open(0);
        Game.Play(0.6);

        Tap("Equip", "Ring2", "Decompose", "Confirm", "BatchDecompose", "SelectAll", "Confirm", "Intensify");
        // One of these two is worn and the other already melted, so the call must change nothing;
        // the list and the counts below would show it.
        Rings.BatchDecomposeRing([1, 2], Vector2.Zero);

        Assert.Equal([3, 4], melted);
        Assert.Equal((1, 1, 3), (Store.RingCount, Store.CurrentRing!.EnhancementLv, Store.AllDecomposeTimes));
        // Three meltings bring 30, 44 and 20, the enhancement costs 8, and 86 remain.
        Assert.Equal(30 + 44 + 20 - 8, Balance(CURRENCY_TYPE_RING_ESSENCE));
        // The next number is 5 although one ring is left, so numbers of melted rings are not used
        // again. An unknown kind gives 0.
        Assert.Equal((5, 0), (Store.AddRing(1, 1, []), Store.AddRing(999, 1, [])));
    }

    [Fact]
    public void TheWornRingsSkillGoesOffByItself()
    {
        HashSet<int> skills = [];
        MSG_SKILL_DAMAGE.Listen(SingletonManager.GameScope, (skill, _) => skills.Add(skill));
        Rings.EquipRing(Store.AddRing(1, 1, []));
        TestGame.ResumeFight();

        Game.Until(() => skills.Contains(1700201), "a glint of the ring", limitSeconds: 30);
    }
}
