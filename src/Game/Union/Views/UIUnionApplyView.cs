/*
 * Shows applications page by page and sends the officer's verdicts. The opening model supplies
 * page 0; each further page, and the list that follows a verdict, arrives through Refresh, which
 * redraws the rows. _index tells which page is on show and must be set before Refresh runs,
 * because Refresh reckons from it whether more remain.
 */
namespace Game.Union;

/// <summary>The applications that wait for an officer, a page at a time.</summary>
public sealed class UIUnionApplyView : UIBaseView<UIUnionApplyComponents, UIUnionApplyModel>
{
    private int _index;

    private static UnionProxy Union => UnionProxy.GetInstance();

    public override UIModel CreateSample()
    {
        Union.ShowSample();
        var applicant = new UnionApplyForRank { Uid = "7", NickName = Longest.NickName, LastTime = TimeHelper.GetTimeStamp_UTC() };
        var page = new UnionApplyForListInfo { Result = ApiResult.Success, Count = 9, applyList = [applicant, applicant] };
        return new UIUnionApplyModel(page);
    }

    protected override void OnLoadedFunction() => Ui.More.Clicked.Add(() =>
    {
        _index++;
        Union.RequestUnionApplyForList(UnionApi.MaskedLook, _index, Refresh);
    });

    protected override void OnOpenFunction()
    {
        MSG_UNION_QUIT.Listen(OpenScope, CloseSelf);
        _index = 0;
        Refresh(Model.Data);
    }

    private void Refresh(UnionApplyForListInfo page)
    {
        Ui.Nobody.Active = page.applyList.Count == 0;
        // More stays while the pages up to this one hold fewer than Count: if a page held 4 and
        // Count were 9, indexes 0 and 1 reach 4 and 8, and index 2 reaches 12 and hides it.
        Ui.More.Active = page.applyList.Count > 0 && UnionTableDatas.ApplicationsPerPage * (_index + 1) < page.Count;
        Ui.Rows.Show(page.applyList, (line, applicant) =>
        {
            line.Applicant.Refresh(applicant);
            line.Refuse.Clicked.Set(() => Decide(applicant, isAccepted: false));
            line.Agree.Clicked.Set(() => Decide(applicant, isAccepted: true));
        });
    }

    private void Decide(UnionApplyForRank applicant, bool isAccepted) => Union.RequestUnionAgreeApplyFor(isAccepted, applicant, rest =>
    {
        // The answer is shown as page 0, so More must count from there again.
        _index = 0;
        Refresh(rest);
    });
}
