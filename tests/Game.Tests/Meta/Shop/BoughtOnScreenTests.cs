using System.Text.RegularExpressions;
using static Game.Config.GameConstants;

namespace Game.Tests;

/// <summary>
/// Whatever is paid or collected on a screen: who is one short gets nothing, who has just enough gets all of it at its price, the amounts
/// that change hands have been named before, and it is had as often as it is offered.
/// </summary>
public sealed partial class BoughtOnScreenTests : GrowthTest
{
    /// <summary>The play money at the till, which no currency stands for.</summary>
    private const int Cents = 0;

    // Longer than films rest after one.
    private const int FilmRestSeconds = 4;

    private static readonly int[] Currencies =
        [Cents, .. CURRENCY_TYPE_OPERATION_DATA_GROUP, .. CURRENCY_TYPE_LONG_COUNT_GROUP, .. CURRENCY_TYPE_KEY_GROUP];

    private readonly HashSet<string> _read = [];

    public static TheoryData<string> Names => [.. Deals.Keys];

    [Theory]
    [MemberData(nameof(Names))]
    public void APriceBuysWhatIsOfferedAndNoLessDoes(string name)
    {
        var deal = Deals[name];
        deal.Prepare(this);
        Open(deal);
        var before = deal.Thing(this);
        if (deal.Prices.Any())
        {
            Assert.Equal((deal.Short, before), (Press(deal, missing: 1), deal.Thing(this)));
        }

        for (var time = 1; time <= (deal.Limit ?? 1); time++)
        {
            Assert.Equal((deal.Change, deal.Granted), (Press(deal, missing: 0), deal.Thing(this)));
        }

        Assert.Equal(deal.Unnamed, string.Join(' ', deal.Amounts.Where(amount => !HasRead(amount))));
        if (deal.Limit != null)
        {
            Assert.Equal(("", deal.Granted), (Press(deal, missing: -1000), deal.Thing(this)));
        }
    }

    private static void Empty(int currency) => Wallet.TrySpend(currency, Balance(currency), CurrencyObtainPass.Default);

    private static void FillPurse(Deal deal, int missing)
    {
        if (deal.Without is { } used)
        {
            Empty(used);
        }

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

    /// <summary>Shows the screen as it stands, without what has come to lie over it; one with a model of its own is shown anew.</summary>
    private void Open(Deal deal)
    {
        Views.CloseAllWithoutSome([deal.Model == null ? deal.View : "", .. UIManagerExtension.DefaultMainViewsNameList]);
        Game.Play(deal.Buttons.EndsWith(Film) ? FilmRestSeconds : 1);
        if (!Views.PanelIsOpen(deal.View))
        {
            Views.OpenSample(deal.View, deal.Model?.Invoke() ?? Views.GetPanelView(deal.View)!.CreateSample());
            Game.Play(1);
        }
    }

    /// <summary>Taps what of the way is there, with so much less than the price in the purse, and tells what that has changed.</summary>
    private string Press(Deal deal, int missing)
    {
        Open(deal);
        FillPurse(deal, missing);
        var before = Count();
        foreach (var button in deal.Taps.Where(Game.IsShown))
        {
            ReadTheScreen();
            Game.Tap(button);
            Game.Play(1);
        }

        Game.Until(() => !Views.PanelIsOpen<UIToyTheatreView>(), "the end of the film");
        Game.Play(1);
        return string.Join(' ', Count().Where(now => now.Value != before[now.Key])
            .OrderBy(now => now.Key).Select(now => $"{now.Key}{now.Value - before[now.Key]:+0;-0}"));
    }

    /// <summary>Remembers all that is written on the screen.</summary>
    private void ReadTheScreen() =>
        _read.UnionWith(CanvasRoot.Main.GetAllBelow<Label>().Where(label => label.ActiveInTree).Select(label => label.Text));

    private bool HasRead(long amount) => _read.Any(text => Regex.IsMatch(text, $@"(?<![\d.]){amount}(?![\d.]*\d)"));

    /// <param name="View">The screen, which is opened with its sample.</param>
    /// <param name="Buttons">What is tapped in turn, there or on another screen.</param>
    /// <param name="Change">What each currency loses or gains.</param>
    /// <param name="Limit">How often it can be had; null for without end.</param>
    private sealed record Deal(string View, string Buttons, string Change, int? Limit = null)
    {
        /// <summary>Makes it possible.</summary>
        public Action<BoughtOnScreenTests> Prepare { get; init; } = static _ => { };

        /// <summary>The currency that has to be used up first.</summary>
        public int? Without { get; init; }

        /// <summary>What those get who lack one.</summary>
        public string Short { get; init; } = "";

        /// <summary>What the screen is opened with in place of its sample.</summary>
        public Func<UIModel>? Model { get; init; }

        /// <summary>What else it is about than money, and what has become of it.</summary>
        public Func<BoughtOnScreenTests, object> Thing { get; init; } = static _ => "";

        public object Granted { get; init; } = "";

        /// <summary>The amounts that no screen on the way names before they change hands.</summary>
        public string Unnamed { get; init; } = "";

        public IEnumerable<long> Amounts => Change.Split(' ').Select(part => part.Split('+', '-'))
            .Where(parts => parts.Length == 2 && parts[0] != $"{Cents}").Select(parts => long.Parse(parts[1]));

        public IEnumerable<string> Taps => Buttons.Split(' ').Select(button => button.StartsWith("UI") ? button : $"{View}/{button}");

        public IEnumerable<(int Currency, long Amount)> Prices => Change.Split(' ').Select(part => part.Split('-'))
            .Where(parts => parts.Length == 2).Select(parts => (int.Parse(parts[0]), long.Parse(parts[1])));
    }
}
