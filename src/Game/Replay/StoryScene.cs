namespace Game.Replay;

/// <summary>A stay in the replay state: the fight, its result, and the way back to the feature that started it.</summary>
public sealed class StoryScene : SingletonObject<StoryScene>, IModeScene, IChangeUser
{
    private const long CheerMilliseconds = 900;

    private FightResultModel? _result;

    private static UIManager Views => UIManager.GetInstance();

    private static StorySystem Story => StorySystem.GetInstance();

    public void Open(object? parameter)
    {
        var fight = (GameStoryParameter)parameter!;
        var stay = GameControl.State<GameStory>().Scope;
        Story.Init(fight.StoryReport);
        var result = _result = ResultOf(fight);
        MSG_STORY_SKIP.Listen(stay, Story.SkipStory);
        MSG_STORY_END_OR_SKIP.Listen(stay, () => stay.After(CheerMilliseconds, result.ShowResult));
        MSG_GAMESTATE_GOTO_STORY.Listen(stay, again =>
        {
            Story.Init(again.StoryReport);
            Views.GetPanelView<UIStoryRunningView>().Begin();
        });
        SoundManager.GetInstance().PlayMusic("boss");
        Views.Open<UIStoryRunningView>(new UIStoryModel(fight.StoryReport));
        Views.Open<UISkillView>(new UISkillModel { StorySlots = Story.SkillSlots() });
        Views.Close<UICutSceneView>();
    }

    public void Update() => Story.UpdateFun();

    public void Close()
    {
        Story.Release();
        Views.Close<UIStoryRunningView>();
        Views.Close<UISkillView>();
    }

    public void ChangeUser() => _result = null;

    private static FightResultModel ResultOf(GameStoryParameter fight)
    {
        if (fight.Args is IStorySpoils spoils)
        {
            var (left, right) = spoils.Amounts(fight.StoryReport);
            var icon = CurrencyHelper.GetCurrencyIconName(spoils.Currency) ?? "";
            return new FightResultModel(fight.StoryReport)
            {
                Standing = (icon, FightResultModel.Change(left), FightResultModel.Change(right)),
                CloseCallback = spoils.GoBack,
            };
        }

        var result = fight.Args as FightResultModel ?? new FightResultModel(fight.StoryReport);
        result.CloseCallback = () => MSG_GAMESTATE_GOTO_SLIME.Post(result.From);
        return result;
    }

    [GameStep(GamePhase.Start, 24)]
    private void Register() => GameControl.State<GameStory>().Scene = this;

    [GameStep(GamePhase.LevelEntered, 24)]
    private void ReopenScreens()
    {
        _result?.ReopenScreens();
        _result = null;
    }
}
