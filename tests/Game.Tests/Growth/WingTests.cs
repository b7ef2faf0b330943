using static Game.Config.GameConstants;

namespace Game.Tests;

public sealed class WingTests : GrowthTest
{
    private const int Butterfly = 2;
    private const int Pattern = 20000001;

    private static WingSystem Wings => SystemsManager.GetInstance().wingSystem;

    private static WingProxy Store => WingProxy.GetInstance();

    private static IReadOnlyList<int> Granted => SystemsManager.GetInstance().skillmentSystem.ProxyLogic.SystemSkillIds;

    [Fact]
    public void FeedingFillsLevelsWakesTheSkillAndWaitsForTheStageUp()
    {
        var attack = Attack;
        Give(CURRENCY_TYPE_WING_BLUE, 195);
        Give(CURRENCY_TYPE_WING_YELLOW, 75);
        Unlock(SystemIds.Wings);
        RoleFeatures.GetInstance().Wing.Open(0);
        Game.Play(0.6);

        Tap("Upgrade", "FastUpgrade", "Confirm");
        Assert.Equal((2, 0L, 189L), (Store.Level, Wings.Exp, Balance(CURRENCY_TYPE_WING_BLUE)));
        Assert.Equal(1.064, (Attack / attack).ToDouble(), 3);
        while (Wings.AddExp() > 0)
        {
            Assert.Equal(Store.Level >= 5, Granted.Contains(1700001));
        }

        Assert.Equal((1, 10, WingSystem.Refused), (Store.Stage, Store.Level, Wings.GetCouldAddExpCount()));
        Assert.False(Wings.Upstage());
        Assert.Equal(10, Balance(CURRENCY_TYPE_WING_YELLOW));

        Give(CURRENCY_TYPE_DIAMOND, 50);
        Tap("Upstage");
        Restart(0);
        Assert.Equal((2, 1, 0L, 0L), (Store.Stage, Store.Level, Wings.Exp, Balance(CURRENCY_TYPE_WING_YELLOW)));
        Assert.Equal(1.192, (Attack / attack).ToDouble(), 3);
    }

    [Fact]
    public void AtTheTopNothingMoreIsSpent()
    {
        Unlock(SystemIds.Wings);
        Give(CURRENCY_TYPE_WING_BLUE, 999);
        Give(CURRENCY_TYPE_WING_YELLOW, 999);
        (Store.Stage, Store.Level) = (Wings.tableDatas.MaxStage, 10);

        Assert.Equal((-1L, -1L, false, false), (Wings.AddExp(), Wings.AddExpToNextLevel(2), Wings.Upstage(), Wings.CanGrow));
        Assert.Equal(999, Balance(CURRENCY_TYPE_WING_BLUE));
    }

    [Fact]
    public void ASkinFromARewardOpensWingsIsStarredAndFliesInTheStreet()
    {
        Assert.Null(Battlefield.Role!.go.Search("wing-sky"));
        DropSystem.GetInstance().DropItem(new DropResultItem(DropContentItemType.WingAvatar, Butterfly, 1), CurrencyObtainPass.Default);
        BackpackProxy.GetInstance().AddCommonItem(Pattern, 6);
        Store.Level = 5;
        Assert.NotNull(Battlefield.Role.go.Search("wing-sky"));

        RoleFeatures.GetInstance().Wing.Open(0);
        Game.Play(0.6);
        Tap("skinTab", "Raise", "Switch");
        Game.Play(1);

        Assert.Equal((1, 2), (Store.GetStar(Butterfly), Wings.GetStar(1700002)));
        Assert.Equal([1700002], Granted.Where(id => id > 1700000));
        Assert.False(Views.PanelIsOpen(nameof(UIWingView)));
        var worn = Battlefield.Role.go.Search("wing-butterfly")!;
        Store.DisplayWing = false;
        Assert.False(worn.Active);
    }
}
