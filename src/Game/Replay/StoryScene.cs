/*
 * Runs one replay while the GameStory state lasts and then hands control back. Open starts
 * StorySystem and the views, and Update drives the playback. When the story ends, the running view
 * receives OnStoryEndOrSkipCallBack and calls it once the player leaves the result. The fight
 * outlives Close, because ReopenScreens still reads it when a level is entered.
 */
namespace Game.Replay;

/// <summary>A stay in the replay state: the fight, its result, and the way back to the feature that started it.</summary>
public sealed class StoryScene : SingletonObject<StoryScene>, IModeScene, IChangeUser
{
    private GameStoryParameter? _fight;

    private static UIManager Views => UIManager.GetInstance();

    private static StorySystem Story => StorySystem.GetInstance();

    private FightResultModel? Result => _fight?.Args as FightResultModel;

    public void Open(object? parameter)
    {
        var fight = _fight = (GameStoryParameter)parameter!;
        var stay = GameControl.State<GameStory>().Scope;
        // Init must come before the views open: SkillSlots reads the teams that it builds and
        // would find none.
        Story.Init(fight.StoryReport);
        MSG_STORY_SKIP.Listen(stay, Story.SkipStory);
        MSG_STORY_END_OR_SKIP.Listen(stay, () => MSG_STORY_CLOSE_RUNNING_VIEW.Post(OnStoryEndOrSkipCallBack, fight));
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

    public void Close() => Story.Release();

    public void ChangeUser() => _fight = null;

    private void OnStoryEndOrSkipCallBack()
    {
        if (_fight?.Args is IStorySpoils spoils)
        {
            spoils.GoBack();
            return;
        }

        // Posts null when the fight's Args are not a FightResultModel.
        MSG_GAMESTATE_GOTO_SLIME.Post(Result?.From);
    }

    [GameStep(GamePhase.Start, 24)]
    private void Register() => GameControl.State<GameStory>().Scene = this;

    [GameStep(GamePhase.LevelEntered, 24)]
    private void ReopenScreens()
    {
        Result?.ReopenScreens();
        // Cleared so that the next level entered does not reopen the same screens.
        _fight = null;
    }
}
