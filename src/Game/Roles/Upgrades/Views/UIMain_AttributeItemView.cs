using static Game.Config.GameConstants;

namespace Game.Roles;

/// <summary>One growth row: a tap buys a level, holding buys faster and faster, and the selector buys many at once.</summary>
public sealed class UIMain_AttributeItemView : Image
{
    private const float WholeNumbersBelow = 1000;
    private const float FractionalGainBelow = 10;
    private const float SparkSeconds = 0.2f;

    // From the middle of the row up to the line of the title.
    private const float ValueRise = -14;

    private UIMainGrowthPanel _panel = null!;
    private IProgressSystems _progress = null!;
    private (int Level, OperationData Value, bool Affordable) _shown;
    private (int Level, Action Done)? _guide;
    private float _sinceSparks = SparkSeconds;
    private float _room;

    public int attributeID { get; private set; }

    public bool IsAtMax { get; private set; }

    public UIMainUpgradeScaleSelect Selector => Parts.Scales;

    /// <summary>A guide is waiting for this row to reach a level.</summary>
    public bool GuideEvent_Processing => _guide is not null;

    private UIMain_AttributeItemComponents Parts => field ??= UIMain_AttributeItemComponents.Bind(this);

    private AttributeGrowthSystem Growth => _progress.AttributeGrowthSystem;

    public static UIMain_AttributeItemView Create(Widget parent, UIMainGrowthPanel panel, IProgressSystems progress, int attributeID)
    {
        var row = (UIMain_AttributeItemView)ViewFiles.Build(nameof(UIMain_AttributeItemView), parent);
        row.Name = $"Growth{attributeID}";
        row.attributeID = attributeID;
        row._panel = panel;
        row._progress = progress;
        row.Connect();
        return row;
    }

    /// <summary>Texts are rebuilt only when what they show has changed, unless forced.</summary>
    public void Refresh(bool force = false)
    {
        var (affordable, price) = GetUpgradeCost(scale: 1);
        var state = (Growth.GetCurrentLv(attributeID), _progress.MainRoleProperty?[attributeID] ?? OperationData.Zero, affordable);
        if (force)
        {
            ShowNames();
        }

        if (force || !_shown.Equals(state))
        {
            _shown = state;
            ShowNumbers(price);
            ShowMax();
        }

        if (force || Parts.Lock.Active)
        {
            Parts.Lock.Active = Growth.IsLocked(attributeID);
        }

        Selector.Refresh();
    }

    public (bool Affordable, OperationData Price) GetUpgradeCost(int scale)
    {
        var (target, price) = Growth.GetCurrentIntensifyPriceWithScale(attributeID, scale, Growth.Funds, repeat: 1);
        return (target >= 1 && Growth.Funds >= price, price);
    }

    public void Upgrade(int scale, int steps)
    {
        if (!Growth.IntifyAttribute(attributeID, steps, scale))
        {
            return;
        }

        Refresh();
        Celebrate();
        if (_guide is { } guide && _shown.Level >= guide.Level)
        {
            _guide = null;
            guide.Done();
        }
    }

    /// <summary>Tells a guide once the player has bought up to a level.</summary>
    public void CareGuide_Click(Action callback, int targetLevel) => _guide = (targetLevel, callback);

    /// <summary>Points at the upgrade button.</summary>
    public void DisplaySimpleHande(bool active) => Parts.Hand.Active = active;

    /// <summary>While the selector is folded out, the value takes the title's place, so that it can still be read.</summary>
    public void MakeRoom(float open)
    {
        _room = open;
        PlaceValue();
        Parts.Title.Alpha = Parts.Gain.Alpha = 1 - open;
    }

    protected override void Tick(float seconds) => _sinceSparks += seconds;

    private void Connect()
    {
        Selector.Connect(this, () => _panel.FoldSelectors(except: Selector));
        Parts.Buy.PointerDown.Add(_ => _panel.FoldSelectors());
        Parts.Buy.Clicked.Add(() => Upgrade(scale: 1, steps: 1));
        Parts.Buy.Refused.Add(() => Parts.Price.Refuse());
        HeldPurchase.Attach(Parts.Buy, steps => Upgrade(scale: 1, steps));
    }

    private void ShowNames()
    {
        Parts.Icon.Show(AttributeMsgTableData.GetIconName(attributeID));
        Parts.LockIcon.Sprite = Parts.Icon.Sprite;
        Parts.Coin.Show(CurrencyHelper.GetCurrencyIconName(Growth.CurrencyType));
        Parts.Title.Text = Parts.LockTitle.Text = AttributeMsgTableData.GetName(attributeID);
        if (AttributeMsgTableData.GetUnlockRelatedAttributeID(attributeID) is >= 1 and var related)
        {
            var level = AttributeMsgTableData.GetUnlockRelatedAttributeLv(attributeID);
            var name = AttributeMsgTableData.GetName(related);
            Parts.LockText.Text = Localization.Format("角色属性key28", name, level >= 0 ? level : Growth.TableOf(related)?.maxLv);
        }
    }

    // The number is flush right among the others, and starts where the title did when it stands there.
    private void PlaceValue()
    {
        var value = Parts.Value.Bounds;
        var start = value.MaxX - Math.Min(value.Width, Parts.Value.PreferredSize.X);
        Parts.Value.LocalPosition = new Vector2(Parts.Title.Bounds.X - start, ValueRise) * _room;
    }

    private void ShowNumbers(OperationData price)
    {
        Parts.Level.Text = UIHelper.FormatLevel(_shown.Level);
        Parts.Value.Text = Format(_shown.Value);
        if (_room > 0)
        {
            PlaceValue();
        }

        Parts.Gain.Text = "+" + Format(NextGain(), FractionalGainBelow);
        Parts.Price.Text = price.ToString(1);
        Parts.Price.Color = UIHelper.PriceColor(_shown.Affordable);
        Parts.Buy.Interactable = _shown.Affordable;
    }

    private void ShowMax()
    {
        var wasAtMax = IsAtMax;
        IsAtMax = Growth.IsMaxLv(attributeID);
        Parts.Max.Active = IsAtMax;
        Parts.Buy.Active = Parts.Gain.Active = Selector.Active = !IsAtMax;
        if (IsAtMax != wasAtMax)
        {
            _panel.SortRows();
        }
    }

    // What the next level adds to the total, with every bonus that multiplies it.
    private OperationData NextGain()
    {
        var next = Growth.TableOf(attributeID)?.GetAttributeValue(_shown.Level + 1) ?? OperationData.Zero;
        var factor = _progress.MainRoleProperty?.ModifierFactor(attributeID) ?? OperationData.One;
        return (next - Growth.GetCurrentAttributeValue(attributeID)) * factor;
    }

    private string Format(OperationData value, float fractionBelow = 0)
    {
        if (AttributeMsgTableData.IsFormatWithPercentage(attributeID))
        {
            return AttributeMsgTableData.FormatPercent(value);
        }

        var isCount = attributeID is COMBAT_ATTRIBUTE_ATTACK_POWER or COMBAT_ATTRIBUTE_HP_MAX;
        var size = value.ToFloat();
        return value.ToString(!isCount || size >= WholeNumbersBelow ? 2 : size < fractionBelow ? 1 : 0);
    }

    // A burst of purchases keeps one effect going instead of starting thirty a second.
    private void Celebrate()
    {
        if (_sinceSparks >= SparkSeconds)
        {
            _sinceSparks = 0;
            Parts.Sparks.Play();
            Parts.Value.Bump();
            Parts.Icon.Bump(1.2f);
        }
    }
}
