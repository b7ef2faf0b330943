namespace Game.Union;

/// <summary>For a player without a union: one tab finds and joins one, the other founds one.</summary>
public sealed class UIUnionAddView : UIBaseView<UIUnionAddComponents, UIUnionAddModel>
{
    private const int RefreshLockMilliseconds = 4000;

    private List<UnionBaseInfo> _shown = [];

    private static UnionProxy Union => UnionProxy.GetInstance();

    public override UIModel CreateSample()
    {
        Union.ShowSample();
        return new UIUnionAddModel([Union.baseInfo]);
    }

    protected override void OnLoadedFunction()
    {
        Ui.NameField.Limit = UnionTableDatas.MaxNameLength;
        Ui.Tabs.Changed.Add(_ => RefreshLocalizationFunction());
        Ui.Flags.Changed.Add(_ => RefreshLocalizationFunction());
        Ui.SearchField.Changed.Add(text => Ui.Search.Interactable = text != "");
        Ui.SearchField.Submitted.Add(_ => Search());
        Ui.Search.Clicked.Add(Search);
        Ui.Renew.Clicked.Add(Renew);
        Ui.QuickJoin.Clicked.Add(Union.ReqQuickAddUnion);
        Ui.Found.Clicked.Add(Found);
    }

    protected override void OnOpenFunction()
    {
        _shown = Model.UnionData;
        Ui.SearchField.Value = Ui.NameField.Value = "";
        (Ui.Search.Interactable, Ui.Renew.Interactable) = (false, true);
        Ui.List.Offset = Vector2.Zero;
        Ui.Flags.Show(UnionTableDatas.FlagIds[0]);
        Ui.Tabs.Select(0);
    }

    protected override void RefreshLocalizationFunction()
    {
        Ui.JoinPage.Active = Ui.Tabs.Selected == 0;
        Ui.CreatePage.Active = !Ui.JoinPage.Active;
        Ui.Nobody.Active = _shown.Count == 0;
        Ui.List.Show(_shown, (UIUnionAddComponents.Line line, UnionBaseInfo union) => ShowRow(line, union));
        Ui.Preview.Show(UnionTableDatas.GetFlag(Ui.Flags.Chosen));
        Ui.Found.Show(GameConstants.CURRENCY_TYPE_BLUE_DIAMOND, UnionTableDatas.CreatCost);
    }

    private void ShowRow(UIUnionAddComponents.Line line, UnionBaseInfo union)
    {
        line.Flag.Show(UnionTableDatas.GetFlag(union.Icon));
        line.UnionName.Text = union.Name;
        line.Facts.Text = $"LV.{union.Lv}   <sprite name=icon-ft-union> {union.PeopleNumber}/{UnionTableDatas.GetMaxPeopleCount(union.Lv)}"
            + $"   {UnionTableDatas.GetLevelConditionDesc(union.LevelCondition)}";
        line.Waiting.Active = union.AddState != 0;
        line.Apply.Active = !line.Waiting.Active;
        line.Apply.Key = union.AddCondition == UnionBaseInfo.OpenToAll ? "union_join" : "union_apply";
        line.Apply.Interactable =
            LevelHelper.GetInstance().MaxEpisodeIDOfMainType >= UnionTableDatas.GetLevelConditionMaxLv(union.LevelCondition);
        line.Apply.Clicked.Set(() =>
            Union.ReqApplyForUnion(union.Id, applied => Show(_shown.ConvertAll(listed => listed == union ? applied : listed))));
    }

    private void Show(List<UnionBaseInfo> unions)
    {
        _shown = unions;
        RefreshLocalizationFunction();
    }

    private void Renew() => Union.RequestUnionListData(unions =>
    {
        Show(unions);
        Ui.List.Cascade();
        Ui.Renew.Interactable = false;
        OpenScope.After(RefreshLockMilliseconds, () => Ui.Renew.Interactable = true);
    });

    private void Search() => Union.ReqSearchUnion(Ui.SearchField.Value.Trim(), union =>
    {
        if (union == null)
        {
            UICommonTools.ShowTips("联盟本地化key44");
        }
        else
        {
            Show([union]);
        }
    });

    private void Found()
    {
        if (Ui.NameField.Value.Trim() is { Length: > 0 } name)
        {
            Union.ReqCreatUnion(name, Ui.Flags.Chosen);
        }
        else
        {
            UICommonTools.ShowTips("联盟创建提示key1");
        }
    }
}
