namespace Game.Events.Holy;

/// <summary>What a spirit becomes: its last bonuses, and its skill at every level.</summary>
public sealed class UIMysticPreviewView : UIBaseView<UIMysticPreviewComponents, UIMysticModel>
{
    public override UIModel CreateSample() => UIMysticModel.CreateSample();

    protected override void RefreshLocalizationFunction()
    {
        var mystic = Model.mystic;
        Ui.Card.Set(mystic);
        Ui.Properties.SetData(mystic.fullStarLevelProperties);
        int[] levels = [.. Enumerable.Range(1, mystic.maxSkillLevel)];
        Ui.Skills.Show(levels, (card, level) => card.Root.ShowWithLevel(mystic.Config.skill1, level));
    }
}
