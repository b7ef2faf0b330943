/*
 * Offers bulk purchases in a tray that slides out of a growth row. Connect has to come first: it
 * stores the row, which supplies the prices and makes room, and builds the buttons. From then on
 * the setter of Fold prices the buttons and starts a tween, whose progress ShowFold turns into the
 * layout of tray and row.
 */
namespace Game.Roles;

/// <summary>The fold-out buttons of a growth row that buy many levels at once. Only what the player can pay is offered.</summary>
public sealed class UIMainUpgradeScaleSelect : Widget
{
    private const float FoldSeconds = 0.15f;
    private const float FoldDistance = 60;

    // From left to right.
    private static readonly (string Label, int Scale)[] Options =
        [("+MAX", AttributeGrowthTableData.ScaleMax), ("+100", 100), ("+50", 50), ("+10", 10)];

    private UIMain_AttributeItemView? _row;
    private bool _fold = true;

    public bool Fold
    {
        get => _fold;
        // The panel assigns this for every row at once, so an unchanged value must not start the
        // tween again.
        set
        {
            if (_fold != value)
            {
                // Set before Refresh, which does nothing while Fold is true.
                _fold = value;
                Parts.Toggle.Means(value);
                Refresh(isUnfolding: true);
                PlayFold();
            }
        }
    }

    private UIMainUpgradeScaleSelectComponents Parts => field ??= UIMainUpgradeScaleSelectComponents.Bind(this);

    public void Connect(UIMain_AttributeItemView row, Action onToggled)
    {
        _row = row;
        Parts.Toggle.Clicked.Add(() => Fold = !Fold);
        Parts.Toggle.Clicked.Add(onToggled);
        Parts.Options.Show(Options, (button, option) =>
        {
            button.Root.Name = option.Label;
            button.Count.Text = option.Label;
            button.Root.Clicked.Add(() => row.Upgrade(option.Scale, steps: 1));
            if (option.Scale != AttributeGrowthTableData.ScaleMax)
            {
                HeldPurchase.Attach((Button)button.Root, steps => row.Upgrade(option.Scale, steps));
            }
        });
        ShowFold(0);
    }

    public void Refresh() => Refresh(isUnfolding: false);

    protected override void OnActiveInTreeChanged()
    {
        // Writes the field, not the property, to snap shut without a tween; a running one is
        // killed so that it can't open the tray again.
        if (_row is not null && !Fold)
        {
            _fold = true;
            this.KillTweens();
            ShowFold(0);
        }
    }

    // What can't be paid any more keeps its place until the next unfolding, so that nobody who taps on hits "+MAX" there.
    private void Refresh(bool isUnfolding)
    {
        for (var i = 0; i < Options.Length && !Fold && _row is not null; i++)
        {
            var (affordable, price) = _row.GetUpgradeCost(Options[i].Scale);
            var button = Parts.Options[i];
            // For "+MAX", being unaffordable changes only the colour of the price.
            var isOffered = affordable || Options[i].Scale == AttributeGrowthTableData.ScaleMax;
            button.Root.Active = isOffered || (button.Root.Active && !isUnfolding);
            ((Button)button.Root).Interactable = isOffered;
            button.Cost.Text = price.ToString(1);
            button.Cost.Color = UIHelper.PriceColor(affordable);
        }
    }

    private void PlayFold()
    {
        this.KillTweens();
        // Starting at the present alpha lets a fold that is reversed halfway go on from where it
        // is.
        Tween.Value(Parts.Tray.Alpha, Fold ? 0 : 1, FoldSeconds, ShowFold).WithEase(Ease.OutCubic).WithTarget(this).Unscaled();
    }

    /// <summary>
    /// Runs from 0, folded, to 1, open: at 0.25 the tray is 45 away from its place and Many has an
    /// alpha of 0.75.
    /// </summary>
    private void ShowFold(float open)
    {
        Parts.Tray.Active = open > 0;
        Parts.Tray.Alpha = open;
        Parts.Tray.LocalPosition = new Vector2(FoldDistance * (1 - open), 0);
        Parts.Back.Alpha = open;
        Parts.Many.Alpha = 1 - open;
        _row!.MakeRoom(open);
    }
}
