namespace Game.Union;

/// <summary>The applications that wait for an officer, a page at a time.</summary>
public sealed class UIUnionApplyView : UnionView<UIUnionApplyComponents>
{
    private int _index;

    protected override void OnLoadedFunction() => Ui.More.Clicked.Add(() => Fetch(_index + 1));

    protected override void OnOpened()
    {
        Show(0, new UnionReply { Result = ApiResult.Success });
        Fetch(0);
    }

    private void Fetch(int index) => Union.RequestUnionApplyForList(index, page => Show(index, page));

    private void Show(int index, UnionReply page)
    {
        _index = index;
        Ui.Nobody.Active = page.applyList.Count == 0;
        Ui.More.Active = page.applyList.Count > 0 && UnionTableDatas.ApplicationsPerPage * (index + 1) < page.Count;
        Ui.Rows.Show(page.applyList, (line, applicant) =>
        {
            line.Applicant.Refresh(applicant, withJob: false);
            line.Refuse.Clicked.Set(() => Union.RequestUnionAgreeApplyFor(false, applicant, rest => Show(0, rest)));
            line.Agree.Clicked.Set(() => Union.RequestUnionAgreeApplyFor(true, applicant, rest => Show(0, rest)));
        });
    }
}
