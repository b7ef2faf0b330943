/*
 * Switches one panel between joining and founding a union. Opening prepares both entries before it
 * selects the join tab and shows it. ShowTab keeps exactly one entry active, sets the title to
 * match and refreshes that entry. The join entry gets the model's list each time, so coming back
 * to it replaces the rows of an earlier search or renewal.
 */
namespace Game.Union;

/// <summary>For a player without a union: one tab finds and joins one, the other founds one.</summary>
public sealed class UIUnionAddView : UIBaseView<UIUnionAddComponents, UIUnionAddModel>
{
    private const int JoinTab = 0;

    public override UIModel CreateSample()
    {
        var unions = UnionProxy.GetInstance();
        unions.ShowSample();
        return new UIUnionAddModel(new UnionListInfo { Result = ApiResult.Success, unionList = [unions.baseInfo] });
    }

    protected override void OnLoadedFunction() => Ui.Tabs.Changed.Add(_ => ShowTab());

    protected override void OnOpenFunction()
    {
        Ui.AddEntry.Open(OpenScope);
        Ui.CreatEntry.Open();
        Ui.Tabs.Select(JoinTab);
        ShowTab();
    }

    private void ShowTab()
    {
        Ui.AddEntry.Active = Ui.Tabs.Selected == JoinTab;
        Ui.CreatEntry.Active = !Ui.AddEntry.Active;
        Ui.Panel.TitleKey = Ui.AddEntry.Active ? "联盟本地化key33" : "联盟本地化key30";
        if (Ui.AddEntry.Active)
        {
            Ui.AddEntry.Refresh(Model.UnionData);
        }
        else
        {
            Ui.CreatEntry.Refresh();
        }
    }
}
