/*
 * Gives a test player all there is to own and checks that each bonus reaches a running property
 * holder. OwnEverything covers the usual purchases, and BuyTheRest adds what is earned in other
 * ways. The main test then goes through the providers' parameters and asks Feels whether some
 * holder's value would be different without that provider. A second test compares the skills
 * granted by features with the tables of the check.
 */
using Game.Modes.BlocWar;
using Game.Modes.Dungeons;
using Game.Modes.Fishing;
using Game.Modes.Urban;
using Game.Union;

namespace Game.Tests;

/// <summary>Whatever the player buys is felt at once by the units that are fighting.</summary>
public sealed class BonusTests : IDisposable
{
    // They count only in a fight of their own mode, whose tests look at them.
    private static readonly Type[] BoundToAMode = [typeof(BlocWarBuffSystem), typeof(UnionBossBuffSystem)];

    private readonly TestGame _game = TestGame.Boot();

    private static SystemsManager Systems => SystemsManager.GetInstance();

    private static PropertyManager Properties => PropertyManager.GetInstance();

    /// <summary>
    /// A bonus may land on the player's non-combat values, on the hero or on a unit in the field,
    /// so one holder that feels it is enough.
    /// </summary>
    private static IEnumerable<PropertiesBase> Holders =>
        [Properties.NonCombatProperty!, Properties.CurrentMainRoleProperty!, .. Properties.RolePropertiesDic.Values];

    public void Dispose() => _game.Dispose();

    [Fact]
    public void EachProvidersBonusesChangeARunningUnit()
    {
        _game.OwnEverything();
        BuyTheRest();

        var providers = Systems.Registry.SystemsDic.Values.OfType<BaseSystem>().Where(it => it is not AttributeInitialValueSystem).ToList();
        // The query is lazy and runs inside Assert.Empty. It yields provider and bonus as text, so
        // a failure names what is not felt.
        var unfelt =
            from provider in providers
            from bonus in provider.ParametersDic
            where bonus.Value.IsValidParameters() && !Holders.Any(holder => Feels(holder, bonus.Key.AttributeID, provider.SystemType))
            select $"{provider.SystemType} {bonus.Key}";
        var silent = providers.Where(provider => !provider.ParametersDic.Values.Any(bonus => bonus.IsValidParameters()));

        Assert.Empty(unfelt);
        // Fails in both directions: when a provider gives no valid bonus although it should, and
        // when one of the exceptions starts to give one. The order has to match the registry's
        // too.
        Assert.Equal(BoundToAMode, silent.Select(provider => provider.GetType()));
    }

    [Fact]
    public void EachSkillThatAFeatureGrantsIsInATableOfTheCheck()
    {
        _game.OwnEverything();

        // A skill that no table of the check lists would go unexamined there, so each granted one
        // needs an entry.
        Assert.All(Systems.skillmentSystem.ProxyLogic.SystemSkillIds, skill => Assert.NotEmpty(GrantedSkillCheck.Grants[skill]));
    }

    // What has its own rules for being earned is put into its saved data.
    private static void BuyTheRest()
    {
        Systems.PrivilegeSystem.AddExp(1_000_000);
        foreach (var blessing in Systems.BlessingBuffSystem.tableDatas.BuffTypes)
        {
            Systems.BlessingBuffSystem.CollectBuff(blessing);
        }

        for (var play = 0; play < 100; play++)
        {
            AdProxy.GetInstance().PlayAdOnceTime(Rows<AdTableData>.All[0].AdID);
        }

        foreach (var entry in Rows<IllustrationTableData>.All)
        {
            Systems.Illustration.LevelUp(entry.Id);
        }

        foreach (var row in Rows<DropBuffRow>.All)
        {
            Systems.buff.AddBuff(row.ID);
        }

        foreach (var fish in Rows<FishingItemTableData>.All)
        {
            FishbowlProxy.GetInstance().Data.FishbowlData[fish.ID] = RTSFishData.Of(new CaughtFish(fish.ID, Length: 100), fish.ID);
        }

        foreach (var tech in Rows<UnionTechRow>.All)
        {
            UnionTechProxy.GetInstance().Data.Data[tech.ID] = new RTSUnionTechItem { Lv = 1 };
        }

        foreach (var entry in Rows<AssaultEntry>.All)
        {
            AssaultDungeonProxy.GetInstance().Data.Entries.Add(new RTSEntry { ID = entry.ID, BuffValue = 1 });
        }

        foreach (var buff in Rows<UrbanBuffTableItem>.All)
        {
            UrbanActivatingChapterProxy.GetInstance().Data.ChoosedBuffList.Add(buff.ID);
        }

        // The loops above wrote straight into the saved data of fish, techs, entries and chosen
        // buffs. These systems have not seen that yet and must read it again, so the calls have to
        // come last.
        FishbowlSystem.Current.ReCalcAttr();
        Systems.UnionTech.ReadAllValue();
        Systems.assDunSystem.ActiveAllValue();
        Systems.urbanBuffSystem.ActiveAllValue();
    }

    /// <summary>
    /// Tells whether this provider's share really moves the attribute. A holder that lacks the
    /// attribute, or has nothing from the provider, does not feel it.
    /// </summary>
    private static bool Feels(PropertiesBase holder, int attributeID, SystemType_AttributeRelated provider)
    {
        if (!holder.ContainsProperty(attributeID) || holder.FindPropertyParametersList(attributeID) is not { } all
            || all.Find(provider) is null)
        {
            return false;
        }

        // Rebuilds the contributions with the provider left out, to compare the results with and
        // without it.
        var without = new Contributions();
        foreach (var (giver, parameters) in all.Givers)
        {
            if (giver != provider)
            {
                without.Set(giver, parameters);
            }
        }

        // The first half demands that the holder shows the current result and not a stale one, the
        // second that the provider matters. A share of 0.1 on a base of 100 gives 110 against 100
        // and is felt; the same share without any base gives 0 both times and is not.
        return holder[attributeID] == ValueOf(attributeID, all) && ValueOf(attributeID, all) != ValueOf(attributeID, without);
    }

    private static OperationData ValueOf(int attributeID, Contributions contributions) =>
        AttributeCalculationFormula.Calculate(AttributeCalculationFormula.SummaryParameters(attributeID, contributions));
}
