namespace Game.Rewards;

/// <summary>A question before something is paid for.</summary>
public sealed class UISpendModel(string titleKey, string question) : UIModel
{
    public string TitleKey => titleKey;

    public string Question => question;

    public int Currency { get; init; }

    /// <summary>Asked anew every second, for a price that falls while the player thinks.</summary>
    public Func<long> Price { get; init; } = static () => 0;

    /// <summary>Whether a player who is short cannot agree; otherwise they are shown the ways to get more.</summary>
    public bool NeedsMoney { get; init; }

    /// <summary>Offers not to ask again today.</summary>
    public bool CanBeQuiet { get; init; }

    /// <summary>Hears whether the player does not want to be asked again today.</summary>
    public Action<bool> OnConfirm { get; init; } = static _ => { };
}
