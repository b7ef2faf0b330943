/*
 * Presents one chapter and steers its run through UrbanActivatingChapterProxy. Start and Continue
 * both end in EnterChapter, which posts the move to the map unless the view is already open there
 * as its menu. Start and Reset share AbandonRun, and the model's OnReset lets the opener react to
 * a reset.
 */
namespace Game.Modes.Urban;

/// <summary>A chapter's story and treasures, and the ways to start, continue or reset its run.</summary>
public sealed class UIUrbanChapterInfoView : UIBaseView<UIUrbanChapterInfoComponents, UIUrbanChapterInfoModel>
{
    private static UrbanActivatingChapterProxy Run => UrbanActivatingChapterProxy.GetInstance();

    public override UIModel CreateSample() =>
        new UIUrbanChapterInfoModel(Longest.Of(Rows<UrbanChapterItem>.All, chapter => chapter.LevelDescribeName).ID, isInChapter: false);

    protected override void OnLoadedFunction()
    {
        Ui.Start.Clicked.Add(OnClickStart);
        Ui.Continue.Clicked.Add(EnterChapter);
        Ui.Reset.Clicked.Add(OnClickReset);
    }

    protected override void RefreshLocalizationFunction()
    {
        var chapter = Rows<UrbanChapterItem>.Get(Model.ChapterID);
        Ui.Panel.Title.Key = chapter.LevelResName;
        Ui.Story.Key = chapter.LevelDescribeName;
        Ui.Picture.Show(chapter);
        Ui.Treasures.Show([UrbanItemLogicType.SmallTreasure, UrbanItemLogicType.BigTreasure], (line, type) =>
        {
            var (found, total) = chapter.Treasures(type);
            line.Icon.Show(Rows<WarItemRow>.All.First(item => item.ItemType == type).ItemIcon);
            // A chapter without treasures of this size gives an empty bar and 0/0 instead of a
            // division by zero.
            line.Bar.Value = (float)found / Math.Max(1, total);
            line.Count.Text = $"{found}/{total}";
        });
        Ui.Continue.Active = Ui.Reset.Active = Run.IsRunning(chapter.ID);
        Ui.Start.Active = !Ui.Continue.Active;
    }

    private static void AbandonRun()
    {
        UICommonTools.ShowTips("都市大作战重置副本飘字");
        Run.Close();
    }

    private void OnClickStart()
    {
        // Start is hidden while this chapter is running, so a valid run found here is that of
        // another chapter. It would be lost, hence the question first.
        if (!Run.IsValid())
        {
            Start();
            return;
        }

        UIInfoConfirmView.Ask("都市大作战重置弹窗标题", "都市大作战重置弹窗文字", () =>
        {
            AbandonRun();
            Start();
        }, isDangerous: true);
    }

    private void OnClickReset()
    {
        // The run is closed before OnReset, because the chapter list answers it by asking again
        // which chapter is running.
        AbandonRun();
        Model.OnReset?.Invoke();
        CloseSelf();
    }

    private void Start()
    {
        Run.Start(Model.ChapterID);
        EnterChapter();
    }

    private void EnterChapter()
    {
        // Inside the chapter the map is already there, so closing the menu is enough to continue.
        if (!Model.IsInChapter)
        {
            MSG_GAMESTATE_GOTO_CITYWAR.Post();
            CityWarHelper.BIChapter(Model.ChapterID);
        }

        CloseSelf();
    }
}
