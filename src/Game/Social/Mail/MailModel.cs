/*
 * Wraps a mail as the server sent it and adds what changes later: whether it has been read and its
 * reward received. Texts are translated at each call, so they follow the language, while the goods
 * are read once in the constructor. MailDataProxy sets the two flags from the server's replies,
 * and the detail view chooses its buttons by HoldsReward.
 */
namespace Game.Social;

/// <summary>One mail of the box.</summary>
public sealed class MailModel
{
    private readonly MailRecvModel _sent;

    public MailModel(MailRecvModel sent)
    {
        _sent = sent;
        HasRead = sent.IsRead > 0;
        HasReceivedReward = sent.IsReward > 0;
        Items = ReadGoods(sent);
    }

    public string ID => _sent.MailId;
    public string Title => Translate(_sent.Title);
    public string Content => Translate(_sent.Content);
    public string Sender => Localization.Format(_sent.SenderName);
    public long StartTimeStamp => _sent.GenerateTime;

    /// <summary>Negative for a mail that never expires.</summary>
    public long EndTimeStamp => _sent.ValidTime;

    /// <summary>Its reward is paid for watching a video.</summary>
    public bool IsAd => _sent.MailType == MailRecvModel.AdMail;

    public bool IsRemoveAfterReceive => _sent.AutoDel != 0;
    public List<DropResultItem> Items { get; }
    public bool HasRead { get; set; }
    public bool HasReceivedReward { get; set; }

    public bool HoldsReward => Items.Count > 0 && !HasReceivedReward;

    private static List<DropResultItem> ReadGoods(MailRecvModel sent)
    {
        if (string.IsNullOrEmpty(sent.Reward))
        {
            return [];
        }

        // Goods that cannot be read are logged and the mail is kept, with no items and so no
        // reward to claim.
        if (RankSystem.JsonToObj<MailAttachment>(sent.Reward) is not { Items: not null, Drops: not null } attachment)
        {
            Log.Error($"The goods of mail {sent.MailId} cannot be read: {sent.Reward}");
            return [];
        }

        // Drop groups are resolved here once, so the goods shown and the goods paid are the same
        // list.
        return [.. attachment.Items.OfType<MailGoods>().Select(ToItem), .. DropSystemHelper.GetGroupResult(attachment.Drops).Items];
    }

    private static DropResultItem ToItem(MailGoods goods) => new((DropContentItemType)goods.Type, goods.ID, (long)goods.Count)
    {
        IsOperationCount = goods.IsOperationCount != 0,
        OperationCount = OperationData.Create(goods.Count, goods.Power),
    };

    private string Translate(string key) => Localization.FormatKV(key, [.. _sent.Arguments ?? []]);
}
