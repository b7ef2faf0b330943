/*
 * Collects a flag and a name and asks the union store to found the union. Open sets the name's
 * limit and chooses the first flag; Refresh, called whenever the tab is shown, empties the name
 * and shows the price.
 */
namespace Game.Union;

/// <summary>A flag, a name and a price make a new union.</summary>
public sealed class UICreatEntryView : Column
{
    private UICreatEntryComponents Parts => field ??= UICreatEntryComponents.Bind(this);

    public void Open()
    {
        Parts.NameField.Limit = UnionTableDatas.MaxNameLength;
        Parts.Flags.Show(Rows<UnionIconTable>.All[0].ID);
        ShowPreview();
    }

    public void Refresh()
    {
        Parts.NameField.Value = "";
        Parts.Found.Show(GameConstants.CURRENCY_TYPE_BLUE_DIAMOND, UnionTableDatas.CreatCost);
    }

    protected override void OnBuilt()
    {
        Parts.Flags.Changed.Add(_ => ShowPreview());
        Parts.Found.Clicked.Add(Found);
    }

    private void ShowPreview() => Parts.Preview.Show(UnionTableDatas.GetFlag(Parts.Flags.Chosen));

    private void Found()
    {
        // The check looks at what VisibleName leaves, so a name reduced to nothing gets a tip and
        // no request is sent.
        var name = VisibleName.Of(Parts.NameField.Value);
        if (name == "")
        {
            UICommonTools.ShowTips("联盟创建提示key1");
            return;
        }

        UnionProxy.GetInstance().ReqCreatUnion(name, Parts.Flags.Chosen);
    }
}
