/*
 * Turns game events into triggers, queues the first guide that fits, and starts it from Update
 * once the screen has stayed calm. BeginTutorial then sets curTutorial and enters the steps, and
 * EndTutorial clears it. While a guide runs, new triggers are dropped and Update keeps pop-ups off
 * the current step. Listeners live in the login scope, which Init renews and ChangeUser ends.
 */
using static Game.Config.GameConstants;

namespace Game.Guides;

/// <summary>Queues the guide that fits what has just happened, and starts it when the screen is ready for it.</summary>
public sealed partial class Tutorial : SingletonObject<Tutorial>, IChangeUser
{
    private const int PartnerStep = 1406;

    // Between two screens, or before a pop-up comes, the right one is in front for a moment only.
    private const float CalmSeconds = 0.3f;

    private static readonly int[] SkillSlotSteps = [1306, 1307];
    /// <summary>
    /// A mask of 0 passes every guide's scene check, while level -1 fits only guides that accept
    /// any level.
    /// </summary>
    private static readonly (int Mask, int LevelID) NoScene = (0, -1);

    private readonly Scope _login = new();
    private readonly Queue<Guide> _waiting = [];
    private float _calmSeconds;
    private bool _isAsleep;
    private bool _isSkipped;

    public bool InTutorial => curTutorial != null;

    private static UIManager Views => UIManager.GetInstance();

    [GameStep(GamePhase.Ceremony, 1)]
    public void Init()
    {
        // Drops the listeners of an earlier Init, which would otherwise handle each message twice.
        _login.Dispose();
        _hold.Watch(_login);
        MSG_TUTORIAL_TRIGGER.Listen(_login, OnTutorialTrigger);
        MSG_EPISODE_JUDGE.Listen(_login, OnEpisodeJudge);
        MSG_COIN_CHANGED.Listen(_login, (currency, _, _, _, _) => OnModifyCoin(currency));
        MSG_SYSTEM_MODULE_SLEEP.Listen(_login, isAsleep => _isAsleep = isAsleep);
        SystemManagement.GetInstance().SetProgressSource(
            SystemConditionType.TUTORIAL_END, guide => TutorialProxy.GetInstance().GetCompletionCount($"{guide}") > 0);
    }

    [GameStep(GamePhase.Logic, 6)]
    public void Update()
    {
        if (curStep != null)
        {
            KeepPathClear(curStep.ID);
        }

        // A single unfit frame sets the count back to 0.
        _calmSeconds = !InTutorial && _waiting.TryPeek(out var guide) && Views.IsNotPopView() && guide.IsScreenReady
            ? _calmSeconds + Time.UnscaledDelta
            : 0;
        if (_calmSeconds >= CalmSeconds)
        {
            // The guide leaves the queue even if BeginTutorial finds it needless or used up.
            BeginTutorial(_waiting.Dequeue());
        }
    }

    /// <summary>Turning the guides off counts a running one as completed.</summary>
    public void SkipTutorial(bool value)
    {
        // Set before the end is posted, so triggers raised by it are refused. Guides still queued
        // are discarded when their turn comes.
        _isSkipped = value;
        if (value)
        {
            EndTutorial(success: true);
        }
    }

    public void ChangeUser()
    {
        _login.Dispose();
        _waiting.Clear();
        _isAsleep = false;
        // Forgets without EndTutorial, so the running guide is neither counted nor announced as
        // ended.
        Forget();
    }

    // What opens by itself must not cover the control that the step points at.
    private static void KeepPathClear(int stepId)
    {
        if (!Views.IsNotPopView())
        {
            Views.ClosePopView();
        }

        if (stepId == PartnerStep && Views.PanelIsOpen<UIPartnerDetailView>())
        {
            Views.Close<UIPartnerDetailView>();
        }
        else if (SkillSlotSteps.Contains(stepId) && Views.PanelIsOpen<UISkillmentView>())
        {
            UISkillmentView.OnCheckCloseSelect();
        }
    }

    private static void OnEpisodeJudge(int levelId, int judge)
    {
        if (judge == LEVEL_ARE_JUDGE_FAIL)
        {
            MSG_TUTORIAL_TRIGGER.Post(Trigger.LEVEL_FAILD, (int?)LevelHelper.GetInstance().AreaData?.type ?? 0, 0);
        }
        else if (judge == LEVEL_ARE_JUDGE_SUCCESS)
        {
            MSG_TUTORIAL_TRIGGER.Post(Trigger.LEVEL_SUCCEED, levelId, 0);
        }
    }

    /// <summary>
    /// Saturates because triggers carry an int: a balance of 3,000,000,000 becomes 2,147,483,647
    /// and still passes thresholds, where wrapping could turn it negative.
    /// </summary>
    private static void OnModifyCoin(int currency) => MSG_TUTORIAL_TRIGGER.Post(
        Trigger.CURRENCY_COUNT, currency, int.CreateSaturating(Math.Truncate((double)CoinProxy.GetInstance().GetBalance(currency))));

    private void OnTutorialTrigger(Trigger trigger, int param1, int param2)
    {
        if (_isSkipped || _isAsleep || InTutorial)
        {
            return;
        }

        var guides = Rows<Guide>.All;
        for (var index = 0; index < guides.Count; index++)
        {
            if (guides[index].CheckCondition(trigger, param1, param2, NoScene.Mask, NoScene.LevelID))
            {
                Enqueue(guides[index]);
                // Stops at the first fit even when that guide is already queued; later fits are
                // not tried.
                return;
            }
        }
    }

    private void Enqueue(Guide guide)
    {
        // Runs are counted on completion only, so repeated triggers would otherwise queue the same
        // guide again.
        if (!_waiting.Contains(guide))
        {
            _waiting.Enqueue(guide);
        }
    }
}
