namespace Server.Mail;

/// <summary>A mail to be sent.</summary>
/// <param name="Occasion">What it is for, such as "arena-season-12": a player gets one mail for it, however often it is sent.</param>
/// <param name="Title">A key of the game's texts, as <paramref name="Content"/> is; both are filled with the arguments.</param>
public sealed record Letter(string Occasion, string Title, string Content)
{
    /// <summary>Each is translated too if it is a key.</summary>
    public string[] Arguments { get; init; } = [];

    public MailGoods[] Goods { get; init; } = [];

    /// <summary>Rows of the game's reward table, for prizes that the server has no need to know.</summary>
    public int[] Drops { get; init; } = [];

    public string Sender { get; init; } = "mail_sender";

    /// <summary>Null for a mail that is kept until the player deletes it.</summary>
    public TimeSpan? Lifetime { get; init; }

    /// <summary>Its goods are a video offer.</summary>
    public bool IsAd { get; init; }

    public bool IsRemovedAfterReceive { get; init; }
}
