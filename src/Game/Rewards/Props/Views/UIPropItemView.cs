namespace Game.Rewards;

/// <summary>The list cell of a prop. The list that owns it decides what it shows and wires its buttons.</summary>
public sealed class UIPropItemView : Button
{
    public const string FillImageName_normal = "ui-fill-info";
    public const string FillImageName_maxLevel = "ui-fill-xp";

    private const float SmallestFill = 0.026f;

    public Button ButtonAdd => Parts.Add;

    public Button ButtonRemove => Parts.Remove;

    public RedpointNode redpointNode => Parts.Dot;

    private UIPropItemComponents Parts => field ??= UIPropItemComponents.Bind(this);

    /// <summary>Shows picture, level, copies, lock and upgrade arrow as they are in a set of props.</summary>
    public void Show(PropTableData prop, PropGrowthSystem props)
    {
        var (level, copies) = props.ProxyLogic.GetPropLevel_CountItem(prop.id);
        SetIconFrame(prop, props.IsMaxLevel(prop.id));
        SetLv(level);
        SetSlider(copies > 0, props.tableDatas.GetNeededCount_By_IntensifyProp(prop.type, level), copies);
        SetUpArrow(props.EnableUpgrade(prop.id));
        SetLock(!props.OwnOneProp(prop.id));
    }

    public void SetIconFrame(PropTableData prop, bool isMaxLevel)
    {
        Parts.Icon.Show(prop);
        Parts.Copies.FillSprite = Art.Get(isMaxLevel ? FillImageName_maxLevel : FillImageName_normal);
    }

    public void SetLv(int lv) => Parts.Level.Text = UIHelper.FormatLevel(lv);

    /// <summary>An inactive bar keeps its track and its text, and shows no fill.</summary>
    public void SetSlider(bool active, int maxValue, int value)
    {
        Parts.Copies.Value = active ? Math.Max(SmallestFill, (float)value / maxValue) : 0;
        Parts.Count.Text = $"{value}/{maxValue}";
    }

    public void SetUpArrow(bool active) => Parts.UpArrow.Active = active;

    /// <summary>An empty key keeps the label's text.</summary>
    public void SetWearing(bool active, string descKey = "")
    {
        Parts.Worn.Active = active;
        if (descKey != "")
        {
            Parts.WornText.Key = descKey;
        }
    }

    public void SetLock(bool locked)
    {
        Parts.Lock.Active = Parts.Icon.IsShadow = locked;
        Parts.Level.Active = !locked;
    }

    public void SetSelectedFrame(bool active) => Parts.Selected.Active = active;

    public void SetButtonEnable(bool enable) => Interactable = enable;

    public void SetButtonAdd(bool active) => ButtonAdd.Active = active;

    public void SetButtonRemove(bool active) => ButtonRemove.Active = active;
}
