/*
 * Opens the right tips view for a kind of thing, from a loose argument list. DisplayTips runs the
 * handler in FeatureTips for the kind, or Dispatch when there is none. Dispatch reads the
 * arguments by position and opens a message, a text bubble, a bag or, through ShowThing, a bubble
 * filled from a table row. ShowThing and ShowSpecialProduct may call DisplayTips again with
 * another kind, so a feature's handler for that kind still gets its turn.
 */
namespace Game.Rewards;

/// <summary>
/// Opens the tips of any thing. The first argument is its id; bubbles take the tapped point of the canvas last. Features supply the
/// tips of their own things with <see cref="TipsAttribute"/>; until one does, a bubble with icon and name stands in.
/// </summary>
public static class UITipsHelper
{
    private static readonly Dictionary<UITipsType, Action<object?[]>> FeatureTips =
        Handlers.Find<TipsAttribute, UITipsType, Action<object?[]>>(mark => mark.Type);

    /// <summary>Wrong arguments are logged and open nothing.</summary>
    public static void DisplayTips(UITipsType type, params object?[] args) =>
        Guard.Run(FeatureTips.GetValueOrDefault(type) ?? (values => Dispatch(type, values)), args, $"Tips {type}");

    /// <summary>
    /// Rewards whose look is blank are left out. FindAll builds a new list, so the drop result
    /// itself keeps them.
    /// </summary>
    public static void DropBag(string? titleKey, Vector2 point, DropResult dropResult) =>
        Open<UIMultiItemTipsView>(
            new UIMultiItemTipsModel(titleKey, dropResult.Items.FindAll(item => !RewardLook.Of(item).IsBlank), point));

    public static void DisplayLogoutView(Action<object?>? onAccept) =>
        Open<UICommonPopupTipsView>(new UICommonPopupTipsModel("退出登录标题", "退出登录提示", onAccept: onAccept));

    [GameStep(GamePhase.Start, 9, 1)]
    internal static void ListenForLogout() =>
        MSG_UI_DISPLAY_LOGOUT_VIEW.Listen(SingletonManager.GameScope, () => DisplayLogoutView(_ => MSG_GAMESTATE_TRANS_2_LOGOUT.Post()));

    private static void Open<TView>(UIModel model) where TView : UIBaseView => UIManager.GetInstance().Open<TView>(model);

    /// <summary>
    /// The casts fix the layout for each kind: a missing argument or one of another type throws,
    /// and the Guard in DisplayTips logs it.
    /// </summary>
    private static void Dispatch(UITipsType type, object?[] args)
    {
        // Without a point as the last argument the bubble goes to the pointer's position.
        var point = args.LastOrDefault() as Vector2? ?? Input.PointerPosition;
        switch (type)
        {
            case UITipsType.ExclusiveTips or UITipsType.CommonPopupTips:
                // Only CommonPopupTips reads args[6], because && stops early for ExclusiveTips:
                // that kind needs six arguments, this one seven.
                ShowMessage(args, closesAround: type == UITipsType.CommonPopupTips && (bool)args[6]!);
                break;
            case UITipsType.CommonTips_WithSingleIcon:
                Open<UITipsBubbleView>(new UITipsBubbleModel($"{args[1]}", $"{args[2]}", $"{args[3]}", point));
                break;
            case UITipsType.Text:
                Open<UITipsBubbleView>(new UITipsBubbleModel(icon: "", titleKey: "", (string?)args[0], point));
                break;
            case UITipsType.DropBag:
                // The title key must be passed even if null: with the point in its place the cast
                // to string throws.
                DropBag((string?)args[1], point, DropSystem.GetInstance().GetDropResult((int)args[0]!));
                break;
            case UITipsType.DropBag_Posible:
                DropBag((string?)args[1], point, DropSystem.GetInstance().GetPossibleDrop((int)args[0]!));
                break;
            default:
                ShowThing(type, (int)args[0]!, point);
                break;
        }
    }

    private static void ShowMessage(object?[] args, bool closesAround) => Open<UICommonPopupTipsView>(
        new UICommonPopupTipsModel(
            (string?)args[0], (string?)args[1], (string?)args[2], (Action<object?>?)args[3], args[4], (bool)args[5]!)
        {
            EnableClickAroundToClose = closesAround,
        });

    private static void ShowThing(UITipsType type, int id, Vector2 point)
    {
        // A prop id is passed on under its own kind, such as EquipmentTips, instead of being shown
        // here, so that FeatureTips is looked up again. TipsOfProp never returns PropTips, which
        // rules out a loop.
        if (type == UITipsType.PropTips && TipsOfProp(id) is { } propTips)
        {
            DisplayTips(propTips, id, point);
        }
        else if (type == UITipsType.SpecialProductTips)
        {
            ShowSpecialProduct(Rows<SpecialProductsTableData>.Find(id), point);
        }
        else if (ColumnsOf(type) is var (table, icon, name, description) && TableDatas.TryGetRow(table, id, out var row))
        {
            // Reached only when the kind has columns and the id has a row; otherwise nothing
            // opens. Avatars take picture and figure from RewardLook, other kinds the picture from
            // the icon column.
            var text = description.Length > 0 ? row.Text(description) : TableDatas.GetQualityData(row.Text("Quality"), "QualityName");
            var avatar = type == UITipsType.Avatar ? RewardLook.Of(new DropResultItem(DropContentItemType.Avatar, id, 0)) : null;
            Open<UITipsBubbleView>(new UITipsBubbleModel(avatar?.Icon ?? row.Text(icon), row.Text(name), text, point)
            {
                FigureName = avatar?.Figure ?? "",
            });
        }
    }

    private static UITipsType? TipsOfProp(int id) => TableDatas.GetRow("item", id).Int("Type") switch
    {
        GameConstants.PROP_TYPE_EQUIPMENT => UITipsType.EquipmentTips,
        GameConstants.PROP_TYPE_SKILL => UITipsType.SkillTips,
        GameConstants.PROP_TYPE_PARTNER => UITipsType.PartnerTips,
        GameConstants.PROP_TYPE_SOCKET_GEM => UITipsType.SocketGemTips,
        _ => null,
    };

    // Without a description column the thing's quality is named.
    private static (string Table, string Icon, string Name, string Description)? ColumnsOf(UITipsType type) => type switch
    {
        UITipsType.CurrencyTips => ("currency", "Icon", "NameKey", "DescribeKey"),
        UITipsType.CommonItem => ("common_item", "IconSmall", "NameKey", "DescKey"),
        UITipsType.Avatar => ("avatar", "Resources", "Avatar_Name", "Get_Key_1"),
        UITipsType.RoleTips => ("lead", "LeadIconSmall", "LeadNamekey", "LineKey"),
        UITipsType.EquipmentTips or UITipsType.SkillTips or UITipsType.PartnerTips or UITipsType.SocketGemTips =>
            ("item", "Icon", "NameKey", ""),
        _ => null,
    };

    private static void ShowSpecialProduct(SpecialProductsTableData? product, Vector2 point)
    {
        // The possible contents are shown for a dropped bag with a target. One without a target, a
        // multi bag and null open nothing.
        if (product is { type: SpecialProductsType.DroppedBag, Target: > 0 })
        {
            DisplayTips(UITipsType.DropBag_Posible, product.Target, product.nameKey, point);
        }
        else if (product is { type: not (SpecialProductsType.DroppedBag or SpecialProductsType.MultiDroppedBag) })
        {
            Open<UITipsBubbleView>(new UITipsBubbleModel(product.iconName, product.nameKey, product.descKey, point));
        }
    }
}
