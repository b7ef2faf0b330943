/*
 * Works through a queue of dialogue lines. Opening fills the queue and shows the first line; after
 * that each tap goes to Continue, which completes the typing, shows the next line or closes the
 * view. ShowLine picks speech or narration, lets GiveTheWord light up the speaker and passes the
 * text to TypeOut. The tweens run unscaled because the level is paused meanwhile. Closing runs the
 * model's callback, which is how StoryTeller marks a story as played.
 */
namespace Game.Home;

/// <summary>Types a dialogue out line by line while the level rests. A tap finishes the line, and the next one turns the page.</summary>
public sealed class UIWorldPlotView : UIBaseView<UIWorldPlotComponents, UIWorldPlotModel>
{
    private const float CharactersPerSecond = 15;

    private static readonly Color Silent = Color.FromRgb(0x8C80B0);

    private Queue<StoryTableData> _lines = [];
    private Tween? _typing;

    public override UIModel CreateSample() => new UIWorldPlotModel(1);

    protected override void OnLoadedFunction() => Ui.Continue.Clicked.Add(Continue);

    protected override void OnOpenFunction()
    {
        Pause();
        _lines = new Queue<StoryTableData>(GameServer.GetInstance().TableCache.storyCacheData.GetStoryGroup(Model.storyGroupID));
        // GiveTheWord reads an empty figure as a side that has not entered yet, so both must be
        // cleared for the slide-in to happen in each dialogue.
        Ui.LeftFigure.Figure = Ui.RightFigure.Figure = "";
        Ui.Speech.Active = Ui.Narration.Active = Ui.Shade.Active = Ui.LeftPlate.Active = Ui.RightPlate.Active = false;
        ShowLand();
        // A group without lines leaves the speech and narration hidden.
        if (_lines.TryDequeue(out var first))
        {
            ShowLine(first);
        }
    }

    protected override void OnCloseFunction() => Model.callback?.Invoke();

    // An arrival that was broken off tells its story on the street, whose buttons the words would cover.
    private void ShowLand()
    {
        // The land is drawn behind the words only when the map is closed and the player is at the
        // first level of the current land.
        Ui.Land.Active = !UIManager.GetInstance().PanelIsOpen<UIWorldMapView>()
            && LevelCatalogue.Lands.GetWorldMapTableData(WorldMapProxy.CurrentLandID) is { } land
            && land.minLevelID == LevelHelper.GetInstance().CurrentEpisodeIDOfMainType;
        if (Ui.Land.Active)
        {
            Ui.Land.ShowArrived(WorldMapProxy.CurrentLandID);
        }
    }

    // A side keeps its first figure for the whole dialogue.
    private void GiveTheWord(FigureView speaker, string figure, FigureView listener)
    {
        if (Ui.Shade.SetActive(true))
        {
            Ui.Shade.Alpha = 0;
            Ui.Shade.TweenAlpha(1, Theme.NumberOf("dim-seconds")).Unscaled().OwnedBy(OpenScope);
        }

        if (speaker.Figure == "")
        {
            speaker.Figure = figure;
            speaker.SlideIn();
        }

        speaker.Color = Color.White;
        speaker.PlayOnce("jump");
        listener.Color = Silent;
    }

    private void Continue()
    {
        // A tap during typing takes no line from the queue. With two lines, both tapped while
        // typing, the taps finish the first, show the second, finish it and close.
        if (_typing is { IsPlaying: true })
        {
            _typing.Complete();
        }
        else if (_lines.TryDequeue(out var line))
        {
            ShowLine(line);
        }
        else
        {
            CloseSelf();
        }
    }

    private void ShowLine(StoryTableData line)
    {
        var isSpoken = line.IsSpokenLeft || line.IsSpokenRight;
        Ui.Speech.Active = isSpoken;
        Ui.Narration.Active = !isSpoken;
        // Narration leaves the name plates and figures as the last speaker set them.
        if (isSpoken)
        {
            Ui.LeftPlate.Active = line.IsSpokenLeft;
            Ui.RightPlate.Active = line.IsSpokenRight;
            Ui.LeftName.Key = line.LeftName;
            Ui.RightName.Key = line.RightName;
        }

        if (line.IsSpokenLeft)
        {
            GiveTheWord(Ui.LeftFigure, line.LeftPic, Ui.RightFigure);
        }
        else if (line.IsSpokenRight)
        {
            GiveTheWord(Ui.RightFigure, line.RightPic, Ui.LeftFigure);
        }

        TypeOut(isSpoken ? Ui.Spoken : Ui.Told, Localization.Format(line.StoryDesc));
    }

    private void TypeOut(Label label, string text)
    {
        // The text must be set before its block is measured, and the count is zeroed at once so
        // that the full line does not flash up. A text of 45 characters takes 3 seconds.
        label.Text = text;
        var block = label.Block;
        block.VisibleCharacters = 0;
        _typing = Tween.Value(0, block.Characters, text.Length / CharactersPerSecond, shown => block.VisibleCharacters = (int)shown)
            .WithEase(Ease.Linear).Unscaled().OwnedBy(OpenScope);
    }
}
