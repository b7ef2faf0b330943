/*
 * Compares the hero's strength before and after a detour, to find bonuses that stay behind or get
 * lost. One test walks through the Swaps table, puts on other things and takes the usual one back;
 * the other makes random changes during a fight and then restarts. Both own everything first, so
 * that there is something to swap, and read Strength only after Settle, when the hero is in the
 * street and the fight is paused.
 */
using Game.Events.Holy;
using static Game.Config.GameConstants;

namespace Game.Tests;

/// <summary>Whoever puts something else on and takes the old thing back, or starts the game again, is as strong as before.</summary>
public sealed class ThereAndBackTests : PlayTest
{
    private static SystemsManager Systems => SystemsManager.GetInstance();

    private static RemainSystem Relics => Systems.Remain;

    private static HolyProxy Sanctuary => HolyProxy.GetInstance();

    // What is worn now, what puts another thing in its place, and what else there is.
    private static (string Name, Func<int> Worn, Action<int> Wear, Func<IEnumerable<int>> All)[] Swaps =>
    [
        ("hero", () => Player.GetInstance().CurrentRoleID, Systems.roleSystem.EquipRole, () => [103, 105]),
        ("weapon", () => Systems.EquipmentSystem.GetWearingEquipmentID(EQUIPMENT_TYPE_WEAPON), Wield, () => [4001]),
        ("ring", () => RingProxy.GetInstance().CurrentRingInstanceID, Systems.ringSystem.EquipRing, () => [AddRing()]),
        ("gem", () => Systems.socketGemSystem.GetEquippedGem(1)!.id, id => Systems.socketGemSystem.EquipGem(id), Gems),
        ("toy", () => ToyProxy.GetInstance().EquipToyInstanceId(Leader), id => Systems.toySystem.EquipToy(id, Leader), () => [AddToy()]),
        ("wings", () => WingProxy.GetInstance().AvatarID, Systems.wingSystem.SwitchAvatar, Wings),
        ("god weapon", () => GodWeaponProxy.GetInstance().SkinID, Systems.godWeaponSystem.avatarSystem.EquipGodWeapon, GodWeapons),
        ("partner", () => Systems.Partner.presences[0].id, id => Systems.Partner.Replace(Systems.Partner.presences[0].id, id), Partners),
        ("relic", () => Relics.EquippedAt(1)!.id, id => Relics.EquipRemain(id), () => Relics.GetCellRemains(1).Select(relic => relic.id)),
        ("skill", () => FirstSkill, id => Systems.skillmentSystem.Replace(FirstSkill, id), Skills),
        ("spirit", () => Sanctuary.Data.Presence[0], id => HolyRuntime.Current.SetPresence(0, id), Spirits),
    ];

    /// <summary>
    /// Read at the moment of use: after a hero swap, toys go to the new leader.
    /// </summary>
    private static int Leader => Player.GetInstance().CurrentRoleID;

    /// <summary>
    /// Replace needs the skill that is in the slot now, so this must be read afresh for each swap.
    /// </summary>
    private static int FirstSkill => Systems.skillmentSystem.ProxyLogic.Slots[0].skillId;

    // Some skills raise the damage for a while only.
    private static string Strength => string.Join(' ', PropertyManager.GetInstance().CurrentMainRoleProperty!.Properties
        .Where(property => property.type != COMBAT_ATTRIBUTE_DAMAGE_INCREASE)
        .Select(property => $"{property.type}={property.value}")) + $" power={Player.GetInstance().GetCurrentFCV().ToString(4)}";

    [Fact]
    public void NothingThatIsTakenOffGoesOnHelping()
    {
        Game.OwnEverything();
        Game.Restart();
        Settle();
        var before = Strength;
        // Swaps is built anew whenever it is read, and its entries hold methods of the systems of
        // that moment. Reading it before the restart above could leave the loop with systems of
        // the earlier session.
        foreach (var (name, worn, wear, all) in Swaps)
        {
            var usual = worn();
            // The list is fixed before anything is worn, because several sources leave out what is
            // worn at the time and would shift during the loop. Two alternatives a row keep the
            // run short.
            foreach (var other in all().Where(id => id != usual).Take(2).ToList())
            {
                wear(other);
                Settle();
                // Without this check a refused swap would pass, as nothing would have changed. The
                // name is in the tuple so that a failure tells the row.
                Assert.Equal((name, other), (name, worn()));
                wear(usual);
                Settle();
                Assert.Equal((name, before), (name, Strength));
            }
        }

        Game.Restart();
        Settle();
        Assert.Equal(before, Strength);
    }

    [Fact]
    public void WhateverIsChangedInTheMiddleOfAFight_ARestartGivesTheSameStrength()
    {
        Game.OwnEverything();
        // A fixed seed makes the 60 changes repeatable.
        var random = new Random(1);
        for (var change = 0; change < 60; change++)
        {
            var (_, _, wear, all) = Swaps[random.Next(Swaps.Length)];
            var choice = all().ToList();
            // The source must offer at least one id: for an empty list Next(0) gives 0 and the
            // index fails. Rings and toys are created by the very call that lists them.
            wear(choice[random.Next(choice.Count)]);
            // No settling here, so the next change falls into the running fight, up to a second
            // later.
            TestGame.ResumeFight();
            Game.Play(random.NextDouble());
        }

        // What a skill lends for a while ends with the street.
        MSG_LEVEL_GOTO_EPISODE_SINGLE.Post(LevelHelper.GetInstance().CurrentEpisodeID);
        Settle();
        var before = Strength;
        Game.Restart();
        Settle();
        Assert.Equal(before, Strength);
    }

    /// <summary>
    /// Wear alone is not enough for the table's single action: the change is announced right after
    /// it.
    /// </summary>
    private static void Wield(int weapon)
    {
        Systems.EquipmentSystem.Wear(weapon);
        Systems.EquipmentSystem.OnWearingEquipmentChanged();
    }

    private static int AddRing() => RingProxy.GetInstance().AddRing(Rows<RingTableData>.All[0].id, 5, []);

    /// <summary>
    /// A toy made for another hero, so that it differs from the leader's own one.
    /// </summary>
    private static int AddToy() => ToyProxy.GetInstance().AddToy(Rows<ToyTemplate>.All.First(toy => toy.Lead != Leader).ID, 3)!.InstanceId;

    private static IEnumerable<int> Gems() => Systems.socketGemSystem.tableDatas.OfLabel(1).Select(gem => gem.id);

    private static IEnumerable<int> Wings() => Systems.wingSystem.tableDatas.StarredSkins.Select(skin => skin.id);

    private static IEnumerable<int> GodWeapons() => GodWeaponAvatarTableDatas.GetInstance().SkinIDs;

    /// <summary>
    /// Replace exchanges a present partner for an absent one, hence the filter.
    /// </summary>
    private static IEnumerable<int> Partners() => Systems.Partner.all.Where(partner => !partner.present).Select(partner => partner.id);

    private static IEnumerable<int> Skills() => Systems.PropGrowthSystem.tableDatas.GetPropIDsByPropType(PROP_TYPE_SKILL)
        .Where(id => !Systems.skillmentSystem.ProxyLogic.IsEquiped(id));

    private static IEnumerable<int> Spirits() =>
        HolyRuntime.Current.mystics.Select(spirit => spirit.id).Where(id => !Sanctuary.Data.Presence.Contains(id));

    // The hero's skills help from the moment in which it enters the street.
    private void Settle()
    {
        TestGame.ResumeFight();
        // After a restart the hero may not be there yet, and the properties are read from the main
        // role.
        Game.Until(() => Battlefield.Role != null, "the hero");
        Game.Play(0.2);
        // Paused before the last half second, so that the strength is read while no fight changes
        // it.
        TestGame.PauseFight();
        Game.Play(0.5);
    }
}
