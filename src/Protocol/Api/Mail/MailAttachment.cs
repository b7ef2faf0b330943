namespace Protocol;

/// <summary>What a mail brings: goods, and rows of the game's reward table.</summary>
public sealed class MailAttachment
{
    public MailGoods[] Items { get; set; } = [];
    public int[] Drops { get; set; } = [];
}
