/*
 * Shows the current bait, five pieces of tackle and the attribute totals, which lie in a sliding
 * drawer. OnBuilt wires the taps. Open places the drawer without a slide, then refreshes on a
 * half-second timer and on bait and tackle messages until the scope ends.
 */
using static Game.Modes.Fishing.TackleType;

namespace Game.Modes.Fishing;

/// <summary>The bait and the tackle in use, and a drawer with all that they add up to.</summary>
public sealed class UIFishMain_MsgPanelView : Widget
{
    private const int MostLines = 10;
    private const float LineHeight = 46;
    private const float PlateWidth = 330;
    private const float SlideSeconds = 0.25f;

    /// <summary>
    /// The order here is the order of the slots. OnBuilt and Refresh both pass this array, so the
    /// piece that a slot shows is the one its tap opens.
    /// </summary>
    private static readonly TackleEntity[] Pieces = [.. new[] { Hook, Line, Bobber, Rod, Boat }.Select(TackleEntity.Of)];

    private bool _isExpanded;

    private UIFishMain_MsgPanelComponents Parts => field ??= UIFishMain_MsgPanelComponents.Bind(this);

    private static UIManager Views => UIManager.GetInstance();

    public void Open(Scope scope, bool isExpanded)
    {
        Expand(isExpanded, seconds: 0);
        Refresh();
        scope.Every(TimeHelper.MillisecondsPerSecond / 2, Refresh);
        MSG_FISH_BAIT_SEITCH.Listen(scope, _ => Refresh());
        MSG_FISH_BAIT_CONSUME.Listen(scope, (_, _) => Refresh());
        MSG_FISHTACKLE_CHANCED.Listen(scope, _ => Refresh());
    }

    protected override void OnBuilt()
    {
        Parts.Handle.Clicked.Add(() => Expand(!_isExpanded, SlideSeconds));
        Parts.Skills.Clicked.Add(() => Views.Open<UIFishMainAttributeHelperView>());
        Parts.Bait.Clicked.Add(() => Views.Open<UIFishBaitView>());
        Parts.Pieces.Show(Pieces, (slot, piece) =>
        {
            slot.Root.Name = $"{piece.Type}Slot";
            // The handler is added here and not in Refresh, which runs twice a second and would
            // stack up a new one each time.
            slot.Root.Clicked.Add(() => Views.Open<UIFishTackleView>(new UIFishTackleModel(piece.Type)));
        });
    }

    private void Expand(bool isExpanded, float seconds)
    {
        _isExpanded = isExpanded;
        // A slide still running from the last tap would pull against the new one.
        Parts.Drawer.KillTweens();
        Parts.Drawer.TweenLocalX(isExpanded ? 0 : -PlateWidth, seconds);
        Parts.Arrow.LocalScale = new(isExpanded ? -1 : 1, 1);
    }

    private void Refresh()
    {
        Parts.Bait.Show(FishBaitProxy.GetInstance().Current.Look);
        Parts.BaitDot.ActiveValue = FishBaitProxy.GetInstance().HasOtherFishBait();
        Parts.Pieces.Show(Pieces, (slot, piece) =>
        {
            slot.Root.Show(piece.Table.LookAt(piece.Level));
            slot.Dot.ActiveValue = piece.CanBreakThrough;
        });
        var totals = Enum.GetValues<FishingAttribute>().Select(key => new FishingBonus(key, FishingAttributeManager.GetValue(key)));
        // Attributes that add up to 0 or less get no row.
        Parts.Lines.Show([.. totals.Where(total => total.Value > 0)], (line, total) =>
        {
            line.Icon.Show(total.Icon);
            (line.Title.Text, line.Value.Text) = (total.Name, total.Text);
        });
        // The list grows with its rows up to ten: 4 rows give a height of 184, and 14 rows give
        // 460.
        Parts.List.Height = Math.Min(Parts.Lines.Count, MostLines) * LineHeight;
    }
}
