namespace Game.Events.Holy;

/// <summary>The pop-ups that celebrate a step of growth share one layout.</summary>
public abstract class HolyResultView : UIBaseView<UIHolyResultComponents>
{
    protected MysticMember Mystic => ((UIMysticModel)Args!).mystic;

    public override UIModel CreateSample() => UIMysticModel.CreateSample();

    /// <param name="mystic">Null shows the tree.</param>
    /// <param name="extra">A last line, which comes after the bonuses.</param>
    protected void Show(string titleKey, MysticMember? mystic, string change, string extra)
    {
        Ui.Title.Key = titleKey;
        Ui.Title.PopIn(from: 0.3f);
        Ui.Tree.Active = mystic is null;
        Ui.Figure.Active = Ui.Stars.Active = mystic != null;
        Ui.Figure.Figure = mystic?.Config.spine ?? "";
        Ui.Stars.SetStarNum(mystic?.star ?? 0);
        Ui.StarsBefore.Active = Ui.SkillChange.Active = false;
        Ui.Confetti.Play();
        (Ui.Change.Text, Ui.Extra.Text) = (change, extra);
        Ui.Extra.SlideIn(UIPropertyListSubview.RevealDelay(mystic?.properties.Length ?? HolyRuntime.Current.properties.Length));
    }
}
