/*
 * Turns a reward into the name, icon, frame quality, count text and badges that views draw, by
 * looking its ID up in the table of its kind. Of picks the table and columns by reward type and
 * yields the full look; OfCard starts from that result and adapts count and badge for a card.
 * Unknown types and missing rows end in None, so callers get a look to draw rather than null.
 * Texts are localized when the look is built and stay fixed in it. Unpack works on the rewards
 * themselves and belongs before looks are made from them.
 */
namespace Game.Rewards;

/// <summary>How a reward of any kind is drawn and named, read from the table of its kind.</summary>
/// <param name="Icon">A sprite; empty when there is a <paramref name="Figure"/> or no row.</param>
/// <param name="Quality">Decides the frame; 0 is none.</param>
public sealed record RewardLook(string Name, string Icon, int Quality, string Count = "", string Badge = "", string Figure = "")
{
    /// <summary>
    /// Used where no quality is read from a table. It is 1 rather than 0 because a quality below 1
    /// makes ItemCard drop the frame.
    /// </summary>
    private const int PlainQuality = 1;
    private const int MinutesPerHour = 60;

    /// <summary>
    /// One shared instance, which is fine because variants are made with "with", which copies. It
    /// has no icon or figure, so IsBlank holds for it, yet its quality still gives a card the
    /// lowest frame.
    /// </summary>
    public static RewardLook None { get; } = new("", "", PlainQuality);

    /// <summary>Marks a reward that the player did not have before.</summary>
    public bool IsNew { get; init; }

    /// <summary>Marks pieces that are of no more use, because the player has all that their hero can take.</summary>
    public bool IsEnough { get; init; }

    /// <summary>Draws the icon the other way round.</summary>
    public bool IsMirrored { get; init; }

    /// <summary>Shows a portrait inside, because the icon is a frame for one.</summary>
    public bool IsFrame { get; init; }

    /// <summary>
    /// Name, count and badge don't matter here: a look with only those is still blank, and
    /// RewardShowcase leaves it out.
    /// </summary>
    public bool IsBlank => Icon.Length == 0 && Figure.Length == 0;

    /// <summary>
    /// Kinds read through Counted get the item's count; those read through Read show a count only
    /// if their own lambda sets one, as Buff does with its minutes.
    /// </summary>
    public static RewardLook Of(DropResultItem item) => item.Type switch
    {
        DropContentItemType.Currency or DropContentItemType.RandomCommonItem =>
            Counted(item, "currency", row => new(Text(row, "NameKey"), row.Text("Icon"), PlainQuality)),
        DropContentItemType.Item =>
            Counted(item, "item", row => new(Text(row, "NameKey"), row.Text("Icon"), row.Int("Quality"))),
        DropContentItemType.Role =>
            Read(item, "lead", row =>
                new(Text(row, "LeadNamekey"), "", PlainQuality, Badge: row.Text("GradeIcon"), Figure: row.Text("Spine"))),
        DropContentItemType.RolePiece => Counted(item, "lead", row =>
            new(Text(row, "LeadNamekey"), row.Text("ChipIcon"), PlainQuality, Badge: row.Text("GradeIcon"))),
        DropContentItemType.HookCurrency => IdleGold(item.Count),
        DropContentItemType.SpecialProducts =>
            Rows<SpecialProductsTableData>.Find(item.ID) is { } product ? SpecialProduct(product, item) : None,
        DropContentItemType.Buff =>
            Read(item, "buff_fly", row =>
                new(Text(row, "NameKey"), row.Text("Icon"), Quality: 0, $"{row.Int("Parameters3") / TimeHelper.SecondsPerMinute}min")),
        DropContentItemType.FishingBait =>
            Counted(item, "fish_bait", row => new(Text(row, "FishBaitName"), row.Text("FishBaitIcon"), row.Int("FishBaitQuality"))),
        DropContentItemType.HolyPiece => Counted(item, "holyrealm_magicelfpieces", row =>
            new(Text(row, "MagicElfPiecesNameKey"), row.Text("MagicElfPiecesIcon"), row.Int("MagicElfPiecesQuality"), Badge: "icon-shard")),
        DropContentItemType.ActivityMystic =>
            Read(item, "activity_theme_magicelf", row => new(Text(row, "MagicElfNameKey"), row.Text("MagicElfIcon"), PlainQuality)),
        DropContentItemType.Avatar => Read(item, "avatar", AvatarOf),
        DropContentItemType.WingAvatar => Read(item, "wing", row => new(Text(row, "Name"), row.Text("EquipmentWings"), PlainQuality)),
        DropContentItemType.CommonItem =>
            Counted(item, "common_item", row => new(Text(row, "NameKey"), row.Text("Icon"), row.Int("Quality"))),
        _ => None,
    };

    /// <summary>The look on a card of a list: counts come with an "x", and the badge tells what a thing belongs to.</summary>
    public static RewardLook OfCard(DropResultItem item)
    {
        // Of has already done the main lookup; the further reads below only fetch columns that a
        // card shows differently.
        var look = Of(item);
        // The first three kinds return unchanged because their count is finished text, such as a
        // duration or "x5"; passing them to Times would give "xx5". Role needs its count set here,
        // since Of leaves it empty for roles.
        return item.Type switch
        {
            DropContentItemType.HookCurrency or DropContentItemType.SpecialProducts or DropContentItemType.Buff => look,
            DropContentItemType.Item => Read(item, "item", row => Times(look) with { Badge = row.Text("TypeIcon") }),
            DropContentItemType.Role => Times(look with { Count = CountOf(item), Badge = "" }),
            DropContentItemType.RolePiece => Read(item, "lead", row => Times(look) with
            {
                Badge = GroupIcon(row.Int("Constellation")),
                IsEnough = SystemsManager.GetInstance().roleSystem.PiecesOfUse(item.ID) == 0,
            }),
            DropContentItemType.WingAvatar => look with { IsMirrored = true },
            _ => Times(look),
        };
    }

    /// <summary>
    /// The quality comes from the caller, not from the toy's row.
    /// </summary>
    public static RewardLook OfToy(int toyId, int quality) => TableDatas.TryGetRow("toy_template", toyId, out var row)
        ? new RewardLook(Text(row, "ToyName"), row.Text("ToyIcon"), quality)
        : None;

    /// <summary>Whether a reward only wraps the things that were drawn for it.</summary>
    public static bool IsContainer(DropResultItem item) => item.ID == GameConstants.CURRENTY_TYPE_GOD_WEAPON_RANDOM
        || (item.Type == DropContentItemType.SpecialProducts
            && Rows<SpecialProductsTableData>.Find(item.ID) is { type: SpecialProductsType.MultiDropPool });

    /// <summary>Puts what containers hold in their place, at the end of the same list.</summary>
    public static List<DropResultItem> Unpack(List<DropResultItem> items)
    {
        // FindAll copies the containers into a new list, so they are still at hand after being
        // removed from the original. With a box holding B and C, [A, box, D] becomes [A, D, B, C].
        // Only one level is opened: a container inside a container stays as it is. The caller's
        // list itself is changed.
        var containers = items.FindAll(IsContainer);
        items.RemoveAll(containers.Contains);
        items.AddRange(containers.SelectMany(container => container.Items));
        return items;
    }

    /// <summary>
    /// The column holds a localization key, not the text to display.
    /// </summary>
    private static string Text(TableDatas.RowHandle row, string column) => Localization.Format(row.Text(column));

    /// <summary>
    /// A missing row gives None without calling the lambda, so the lambdas can rely on having a
    /// row.
    /// </summary>
    private static RewardLook Read(DropResultItem item, string table, Func<TableDatas.RowHandle, RewardLook> read) =>
        TableDatas.TryGetRow(table, item.ID, out var row) ? read(row) : None;

    /// <summary>
    /// The count is added inside the lambda given to Read, so a missing row still yields None
    /// without a count.
    /// </summary>
    private static RewardLook Counted(DropResultItem item, string table, Func<TableDatas.RowHandle, RewardLook> read) =>
        Read(item, table, row => read(row) with { Count = CountOf(item) });

    // A count of 0 stands for a preview of what may come.
    private static string CountOf(DropResultItem item) => item switch
    {
        { IsOperationCount: true } => UIHelper.FormatAmount(item.OperationCount),
        { Count: 0 } => "",
        _ => $"{item.Count}",
    };

    /// <summary>
    /// An empty count stays empty, so a preview with count 0 doesn't show a lone "x".
    /// </summary>
    private static RewardLook Times(RewardLook look) => look.Count.Length > 0 ? look with { Count = $"x{look.Count}" } : look;

    /// <summary>
    /// An ID without a row gives an empty badge rather than failing.
    /// </summary>
    private static string GroupIcon(int collection) => Rows<CollectionGroupTableData>.Find(collection)?.Icon ?? "";

    private static RewardLook AvatarOf(TableDatas.RowHandle row)
    {
        // A figure takes precedence: the icon is filled from Resources only when there is none.
        // For NickNameColor the figure column is ignored, so that type always uses the icon.
        var type = (HeadProxy.AvatarTableData.AvatarType)row.Int("Type");
        var figure = type == HeadProxy.AvatarTableData.AvatarType.NickNameColor ? "" : row.Text("Resources_1");
        return new RewardLook(Text(row, "Avatar_Name"), figure.Length > 0 ? "" : row.Text("Resources"), PlainQuality, Figure: figure)
        {
            IsFrame = type == HeadProxy.AvatarTableData.AvatarType.HeadFrame,
        };
    }

    private static string Minutes(long minutes) => Localization.Format("BUFF时间按钮倒计时", minutes);

    /// <summary>
    /// Whole hours only, rounded down: 59 stays in minutes, 60 gives 1 and 150 gives 2.
    /// </summary>
    private static string Duration(long minutes) =>
        minutes < MinutesPerHour ? Minutes(minutes) : Localization.Format("商店界面文字key26", minutes / MinutesPerHour);

    private static RewardLook IdleGold(long minutes)
    {
        // The item's count is a length of time in minutes here, not an amount of gold. The name
        // switches to hours at the same limit as Duration, so name and count agree; 90 minutes
        // reads as 1 hour in both.
        var name = minutes < MinutesPerHour
            ? Localization.Format("挂机金币分钟名字", minutes)
            : Localization.Format("挂机金币名称key01", minutes / MinutesPerHour);
        return new RewardLook(name, "icon-gold", PlainQuality, Duration(minutes), Badge: "icon-clock");
    }

    private static RewardLook SpecialProduct(SpecialProductsTableData product, DropResultItem item)
    {
        var name = Localization.Format(product.nameKey);
        // A MultiDropPool shows how many the item grants, other types the amount fixed in their
        // row. If that is 0 or less, the name takes the place of the count.
        var count = product.type == SpecialProductsType.MultiDropPool ? item.Count : product.parameter2;
        // An icon name of "-1" in the table means the product has no look, so it is treated like a
        // missing row.
        return product.iconName == "-1"
            ? None
            : new RewardLook(name, product.iconName, PlainQuality, count > 0 ? $"x{count}" : name);
    }
}
