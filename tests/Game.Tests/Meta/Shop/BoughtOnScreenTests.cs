using Game.Events.Activities;
using Game.Events.RiRe;
using Game.Events.Sheep;
using static Game.Config.GameConstants;

namespace Game.Tests;

/// <summary>
/// Whatever is paid or collected on a screen: who is one short gets nothing, who has just enough gets all of it at its price, and it is
/// had as often as it is offered.
/// </summary>
public sealed class BoughtOnScreenTests : GrowthTest
{
    /// <summary>The play money at the till, which no currency stands for.</summary>
    private const int Cents = 0;

    private static readonly int[] Currencies =
        [Cents, .. CURRENCY_TYPE_OPERATION_DATA_GROUP, .. CURRENCY_TYPE_LONG_COUNT_GROUP, .. CURRENCY_TYPE_KEY_GROUP];

    private static readonly Dictionary<string, Deal> Deals = new()
    {
        ["VIP experience"] = new(nameof(UIPrivilegeExpView), "Ware1/Buy", "1064-100 1087+50"),
        ["A VIP gift"] = new(nameof(UIPrivilegeMainView), "BuyGift UITillView/Pay", "0-99 1001+200 1008+20 1064+40", Limit: 1),
        ["A VIP level's box"] = new(nameof(UIPrivilegeMainView), "OpenBox", "1001+20 1008+5", Limit: 1),
        ["The VIP sign-in"] = new(nameof(UIPrivilegeMainView), "SignIn", "1087+30", Limit: 1),
        ["An entry to an activity"] = new(nameof(UIActivityPlayView), "Coin", "1001-100")
        {
            Prepare = _ => Empty(CURRENCY_TYPE_KEY_01_IN_ACTIVITY),
            Thing = Level,
            Granted = 170001,
        },
        ["A free package of the week"] = new(nameof(UIActivityWeeklyView), "Shop Package101/Buy", "1001+5 1013+10", Limit: 1),
        ["A package of the week"] = new(
            nameof(UIActivityWeeklyView), "Shop Package102/Buy UITillView/Pay", "0-99 1001+100 1013+60", Limit: 1),
        ["A package of the dungeon party"] = new(nameof(UIActivityCopyPartyView), "Package302/Take", "1001+50 1100-100", Limit: 4),
        ["A gift of the cookie party"] = new(nameof(UIActivityCrazyPartyView), "Package101/Go", "1031+20", Limit: 1),
        ["A sold package of the cookie party"] = new(
            nameof(UIActivityCrazyPartyView), "giftsTab Package202/Take UITillView/Pay", "0-99 1001+100 1031+150", Limit: 1),
        ["A bag of sheep props"] = new(nameof(UISheepPackageView), "Bag1/Take UITillView/Pay", "0-99 1051+2 1052+2 1053+2"),
        ["A sheep prop for diamonds"] = new(nameof(UISheepAddPropsView), "Token", "1001-30 1052+1"),
        ["A sheep prop for a film"] = new(nameof(UISheepAddPropsView), "Video", "1052+1") { IsFilm = true },
        ["A sheep prop for blue diamonds"] = new(nameof(UISheepAddPropsView), "Buy", "1051+1 1064-10")
        {
            Model = static () => new UISheepAddPropsModel(6) { PurchaseWithRealMoney = true, UserData = CURRENCY_TYPE_SHEEP_REVOKE },
        },
        ["Another try at a heap"] = new(nameof(UISheepFailView), "Diamond", "1001-25") { Thing = Restarts, Granted = 1 },
        ["Another try at a heap for a film"] = new(nameof(UISheepFailView), "Video", "") { IsFilm = true, Thing = Restarts, Granted = 1 },
        ["A heap's reward once more"] = new(nameof(UISheepSuccessedView), "Video", "1001+12", Limit: 1) { IsFilm = true },
        ["A gift in the sheep event's chain"] = new(nameof(UIPurchaseEventSheepPackageView), "Package1/Buy", "1051+1 1089+2", Limit: 1),
        ["A hero's star gift"] = new(nameof(UIRoleRisingStarPackageView), "Star1/Gift", "1001+20", Limit: 1),
        ["A hero's star package"] = new(nameof(UIRoleRisingStarPackageView), "Star1/Buy UITillView/Pay", "0-99 1001+60 1008+30", Limit: 1)
        {
            Thing = static _ => RoleProxy.GetInstance().GetRolePiece(100),
            Granted = 66,
        },
        ["A bag of the giggle wheel"] = new(nameof(UIRiReGiftBagView), "Bag1/Buy UITillView/Pay", "0-99 1001+100 1086+3", Limit: 2)
        {
            Prepare = static test => test.Unlock(SystemIds.RiRe),
        },
    };

    private int _restarts;

    public BoughtOnScreenTests() => MSG_SHEEP_LEVEL_RESTART.Listen(SingletonManager.UserScope, () => _restarts++);

    public static TheoryData<string> Names => [.. Deals.Keys];

    private static object Level(BoughtOnScreenTests test) => LevelHelper.GetInstance().CurrentEpisodeID;

    private static object Restarts(BoughtOnScreenTests test) => test._restarts;

    [Theory]
    [MemberData(nameof(Names))]
    public void APriceBuysWhatIsOfferedAndNoLessDoes(string name)
    {
        var deal = Deals[name];
        deal.Prepare(this);
        var model = deal.Model?.Invoke() ?? Views.GetPanelView(deal.View)!.CreateSample();

        var before = deal.Thing(this);
        if (deal.Prices.Any())
        {
            FillPurse(deal, missing: 1);
            Assert.Equal(("", before), (Press(deal, model), deal.Thing(this)));
        }

        for (var time = 1; time <= (deal.Limit ?? 1); time++)
        {
            FillPurse(deal, missing: 0);
            Assert.Equal((deal.Change, deal.Granted), (Press(deal, model), deal.Thing(this)));
        }

        if (deal.Limit != null)
        {
            FillPurse(deal, missing: -1000);
            Assert.Equal(("", deal.Granted), (Press(deal, model), deal.Thing(this)));
        }
    }

    private static void Empty(int currency) => Wallet.TrySpend(currency, Balance(currency), CurrencyObtainPass.Default);

    private static void FillPurse(Deal deal, int missing)
    {
        foreach (var (currency, price) in deal.Prices)
        {
            if (currency == Cents)
            {
                ShopProxy.GetInstance().Data.Till.Cents = (int)price - missing;
                continue;
            }

            Empty(currency);
            Give(currency, price - missing);
        }
    }

    private static Dictionary<int, long> Count() => Currencies.ToDictionary(
        currency => currency, currency => currency == Cents ? PlayMoneyTill.GetInstance().Cents : Balance(currency));

    /// <summary>Taps what of the way is there, on the screen as it stands, and tells what has changed in the wallet.</summary>
    private string Press(Deal deal, UIModel? model)
    {
        Views.CloseAllWithoutSome([deal.View, .. UIManagerExtension.DefaultMainViewsNameList]);
        Game.Play(1);
        if (!Views.PanelIsOpen(deal.View))
        {
            Views.OpenSample(deal.View, model);
            Game.Play(1);
        }

        var before = Count();
        foreach (var button in deal.Taps.Where(Game.IsShown))
        {
            if (deal.IsFilm)
            {
                Game.WatchVideo(button);
            }
            else
            {
                Tap(button);
            }
        }

        Game.Play(1);
        return string.Join(' ', Count().Where(now => now.Value != before[now.Key])
            .OrderBy(now => now.Key).Select(now => $"{now.Key}{now.Value - before[now.Key]:+0;-0}"));
    }

    /// <param name="View">The screen, which is opened with its sample.</param>
    /// <param name="Buttons">What is tapped in turn, there or on another screen.</param>
    /// <param name="Change">What each currency loses or gains.</param>
    /// <param name="Limit">How often it can be had; null for without end.</param>
    private sealed record Deal(string View, string Buttons, string Change, int? Limit = null)
    {
        /// <summary>Makes it possible.</summary>
        public Action<BoughtOnScreenTests> Prepare { get; init; } = static _ => { };

        /// <summary>What the screen is opened with in place of its sample.</summary>
        public Func<UIModel>? Model { get; init; }

        /// <summary>Whether it is had for watching a film.</summary>
        public bool IsFilm { get; init; }

        /// <summary>What else it is about than money, and what has become of it.</summary>
        public Func<BoughtOnScreenTests, object> Thing { get; init; } = static _ => "";

        public object Granted { get; init; } = "";

        public IEnumerable<string> Taps => Buttons.Split(' ').Select(button => button.StartsWith("UI") ? button : $"{View}/{button}");

        public IEnumerable<(int Currency, long Amount)> Prices => Change.Split(' ').Select(part => part.Split('-'))
            .Where(parts => parts.Length == 2).Select(parts => (int.Parse(parts[0]), long.Parse(parts[1])));
    }
}
