using System.Globalization;

namespace Game.UI;

/// <summary>Setters that show a widget exactly when it has content and ignore an absent one, and the common forms of numbers.</summary>
public static class UIHelper
{
    private const long LongestPlainCount = 99_999;

    public static void SetActive(Node? node, bool active) => node?.Active = active;

    public static void SetText(Label? label, string? content)
    {
        label?.Text = content ?? "";
        label?.Active = !string.IsNullOrEmpty(content);
    }

    /// <summary>Shows the text of a key with its arguments.</summary>
    public static void Format(this Label label, string? key, params object?[] args) => label.Text = Localization.Format(key, args);

    public static void SetSlider(Slider? slider, float value)
    {
        slider?.SetSilently(value);
        slider?.Active = value >= 0;
    }

    public static void SetImage(Image? image, string? spriteName)
    {
        image?.Show(spriteName);
        image?.Active = !string.IsNullOrEmpty(spriteName);
    }

    public static void SetCoinIcon(Image? image, int currencyId) => SetImage(image, CurrencyHelper.GetCurrencyIconName(currencyId));

    public static void SetCoinNum(Label? label, int currencyId) => SetText(label, FormatBalance(currencyId));

    /// <summary>Writes "owned/price", in red when the player is short.</summary>
    public static void SetPrice(Label? label, int currencyId, long price)
    {
        SetText(label, $"{FormatBalance(currencyId)}/{price}");
        label?.Color = PriceColor(CoinProxy.GetInstance().CanAfford(currencyId, price));
    }

    /// <summary>Writes a price, in red when the player is short.</summary>
    public static void SetPrice(Label? label, int currencyId, OperationData price)
    {
        SetText(label, FormatAmount(price));
        label?.Color = PriceColor(CoinProxy.GetInstance().CanAfford(currencyId, price));
    }

    public static Color PriceColor(bool affordable) => affordable ? Color.White : Theme.ColorOf("text-short");

    /// <summary>A big number: whole below a thousand, with two decimals and its unit from there on.</summary>
    public static string FormatAmount(OperationData amount) => amount.ToString(amount.Exponent > 0 ? 2 : 0);

    /// <summary>An amount of a currency, written as its balance is: only big numbers are shortened.</summary>
    public static string FormatAmount(int currencyId, OperationData amount) =>
        GameConstants.CURRENCY_TYPE_OPERATION_DATA_GROUP.Contains(currencyId)
            ? FormatAmount(amount)
            : ((long)amount).ToString(CultureInfo.InvariantCulture);

    /// <summary>A count in digits while they fit on a card, else with a unit.</summary>
    public static string FormatCount(long count) =>
        Math.Abs(count) <= LongestPlainCount ? count.ToString(CultureInfo.InvariantCulture) : FormatAmount(count);

    /// <summary>A share as a percentage, with up to two decimals unless the format says otherwise.</summary>
    public static string FormatPercent(float share, string format = "0.##") =>
        (share * 100).ToString(format, CultureInfo.InvariantCulture) + "%";

    public static string FormatLevel(long level) => $"Lv.{level}";

    public static string FormatBalance(int currencyId) => GameConstants.CURRENCY_TYPE_OPERATION_DATA_GROUP.Contains(currencyId)
        ? FormatAmount(CoinProxy.GetInstance().GetOperationCount(currencyId))
        : CoinProxy.GetInstance().GetCountStr(currencyId);

    /// <summary>Rounds to the nearest integer; a half goes up.</summary>
    public static int FloatToInt(float value) => (int)MathF.Floor(value + 0.5f);

    public static int ParseInt(string? text, int fallback = 0) => Parse(text, NumberStyles.Integer, fallback);

    public static float ParseFloat(string? text) => Parse(text, NumberStyles.Float, 0f);

    public static string ConvertBytesToHumanReadable(long bytes) => bytes switch
    {
        > 1L << 30 => FormattableString.Invariant($"{bytes / (float)(1 << 30):0.00}GB"),
        > 1L << 20 => FormattableString.Invariant($"{bytes / (float)(1 << 20):0.00}MB"),
        > 1L << 10 => FormattableString.Invariant($"{bytes / (float)(1 << 10):0.00}KB"),
        _ => bytes + "B",
    };

    private static T Parse<T>(string? text, NumberStyles styles, T fallback) where T : INumberBase<T>
    {
        if (T.TryParse(text, styles, CultureInfo.InvariantCulture, out var value))
        {
            return value;
        }

        Log.Error("ParseInt Error:" + text);
        return fallback;
    }
}
