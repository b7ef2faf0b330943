/*
 * Lists unions to join and lets the player search for one, renew the list or be given a union.
 * Open has to come first, because it resets the controls and keeps the scope in which the
 * renewal's timer runs; Refresh then fills the list. A renewal replaces the rows with the server's
 * answer and locks its button for a few seconds, while a search replaces them with the one union
 * found.
 */
namespace Game.Union;

/// <summary>The unions to join, with a search, and the button that picks one for the player.</summary>
public sealed class UIAddEntryView : Column
{
    private const int RefreshCD = 4;
    private const int FewUnions = 3;
    private const float RowHeight = 148;

    private Scope _scope = null!;

    private static UnionProxy Union => UnionProxy.GetInstance();

    private UIAddEntryComponents Parts => field ??= UIAddEntryComponents.Bind(this);

    public void Open(Scope scope)
    {
        _scope = scope;
        Parts.SearchField.Value = "";
        Parts.List.Offset = Vector2.Zero;
        Parts.Search.RestsFor("rest_write");
        Lock(false);
    }

    public void Refresh(UnionListInfo unions)
    {
        RefreshUnionList(unions.unionList);
        Parts.Nobody.Active = unions.unionList.Count == 0;
    }

    protected override void OnBuilt()
    {
        Parts.SearchField.Changed.Add(text => Parts.Search.RestsFor(text == "" ? "rest_write" : null));
        Parts.SearchField.Submitted.Add(_ => Search());
        Parts.Clear.Clicked.Add(() => Parts.SearchField.Value = "");
        Parts.Search.Clicked.Add(Search);
        Parts.Renew.Clicked.Add(Renew);
        Parts.QuickJoin.Clicked.Add(Union.ReqQuickAddUnion);
    }

    private static void ShowRow(UIAddEntryComponents.Line line, UnionBaseInfo union)
    {
        var isApplied = union.AddState == UnionAddState.Apply;
        line.Flag.Show(UnionTableDatas.GetFlag(union.Icon));
        line.UnionName.Text = union.Name;
        line.Facts.Text = $"Lv.{union.Lv}   <sprite name=icon-ft-union> {union.PeopleNumber}/{UnionTableDatas.GetMaxPeopleCount(union.Lv)}"
            + $"   {UnionTableDatas.GetLevelConditionDesc(union.LevelCondition)}";
        (line.Waiting.Active, line.Apply.Active) = (isApplied, !isApplied);
        line.Apply.Key = union.AddCondition == UnionBaseInfo.OpenToAll ? "union_join" : "union_apply";
        // Having reached exactly the condition's episode is enough; below it the button rests and
        // shows the reason.
        var hasComeFarEnough =
            LevelHelper.GetInstance().CurrentEpisodeIDOfMainType >= UnionTableDatas.GetLevelConditionMaxLv(union.LevelCondition);
        line.Apply.RestsFor(hasComeFarEnough ? null : "工会异常状态90008");
        // The answer's state is written into the same union object that the list holds, and the
        // row is drawn again from it, so an accepted application swaps the button for the waiting
        // sign without a new list.
        line.Apply.Clicked.Set(() => Union.ReqApplyForUnion(union.Id, applied =>
        {
            union.AddState = applied.AddState;
            ShowRow(line, union);
        }));
    }

    private void RefreshUnionList(List<UnionBaseInfo> unions)
    {
        Parts.List.Show(unions, (UIAddEntryComponents.Line line, UnionBaseInfo union) => ShowRow(line, union));
        // With up to 3 unions the crowd stands right below the last row: 2 unions put it at 296.
        // An empty list counts as one row, which gives 148.
        Parts.Crowd.Active = unions.Count <= FewUnions;
        Parts.Crowd.Top = Math.Max(1, unions.Count) * RowHeight;
    }

    private void Lock(bool isLocked)
    {
        Parts.RenewWords.Key = isLocked ? "联盟本地化key42" : "union_renew";
        Parts.Renew.Interactable = !isLocked;
    }

    private void Renew() => Union.RequestUnionListData(unions =>
    {
        Refresh(unions);
        Parts.List.Cascade();
        // The lock begins when the list has arrived, not at the click, and lasts 4 seconds from
        // then.
        Lock(true);
        _scope.After(RefreshCD * TimeHelper.MillisecondsPerSecond, () => Lock(false));
    });

    private void Search()
    {
        // Submitting the field leads here without the button, so empty text has to be stopped here
        // as well.
        if (Parts.SearchField.Value == "")
        {
            return;
        }

        Union.ReqSearchUnion(NumberField.DigitsOf(Parts.SearchField.Value), union =>
        {
            if (union == null)
            {
                UICommonTools.ShowTips("联盟本地化key44");
            }
            else
            {
                RefreshUnionList([union]);
            }
        });
    }
}
