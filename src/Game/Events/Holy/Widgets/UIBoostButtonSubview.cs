/*
 * Binds a level button and a stage button to a model and shows one of them, or neither once both
 * are full. The dots ask whether a step is possible; a tap carries it out, and Answer turns the
 * returned text into a sound or a refusal.
 */
namespace Game.Events.Holy;

/// <summary>The level button, which gives way to the stage button while the level is full.</summary>
public sealed class UIBoostButtonSubview : Widget
{
    private UIBoostButtonSubviewComponents Parts => field ??= UIBoostButtonSubviewComponents.Bind(this);

    public void Set(IUIBoostButtonSubviewModel model)
    {
        // Visibility is settled here and not watched, so it stays as it is until Set is called
        // again.
        Active = !(model.fullLevel && model.fullStage);
        (Parts.LevelUp.Active, Parts.StageUp.Active) = (!model.fullLevel, model.fullLevel);
        Parts.LevelDot.Watch(() => model.CanLevelUp() is HolyRefusal.None);
        Parts.StageDot.Watch(() => model.CanStageUp() is HolyRefusal.None);
        Parts.LevelUp.Clicked.Set(() => Answer(model.LevelUp()));
        Parts.StageUp.Clicked.Set(() => Answer(model.StageUp()));
    }

    private void Answer(string refusal)
    {
        if (refusal is HolyRefusal.None)
        {
            UIManager.GetInstance().PlayOneShot("upgrade");
        }
        else
        {
            this.Refuse();
        }
    }
}
