/*
 * Celebrates a finished study with its turning gear and confetti. The gain is read from the
 * model's book at its present level, so the level must have been raised before this opens. The
 * texts are set apart from the opening effects, so renewing them does not replay those.
 */
namespace Game.Growth;

/// <summary>Names the study that has just risen, and what its new level adds.</summary>
public sealed class UIResearchingDoneView : UIBaseView<UIResearchingDoneComponents, UIResearchingDoneModel>
{
    public override UIModel CreateSample()
    {
        var first = StudyCacheData.Current.StudyIDs[0];
        ResearchProxy.GetInstance().AddLevel(first, 1);
        return new UIResearchingDoneModel(first);
    }

    protected override void OnLoadedFunction() => Ui.Confirm.Clicked.Add(CloseSelf);

    protected override void OnOpenFunction()
    {
        Ui.Gear.Show(Model.Book, Model.TableID, isInTree: false);
        Ui.Gear.Turn(clockwise: true);
        Ui.Confetti.Play();
    }

    protected override void RefreshLocalizationFunction()
    {
        Ui.Study.Key = Model.Book.Tree.GetStudy(Model.TableID).NameKey;
        Ui.Gain.Text = Model.Book.GetDesc(Model.TableID, Model.Book.GetLevel(Model.TableID), onlyCurLevel: true);
    }
}
