namespace Game.Rewards;

/// <summary>The name of a quality on a small plate in its colours.</summary>
public sealed class QualityPlate : Image
{
    private QualityPlateComponents Parts => field ??= QualityPlateComponents.Bind(this);

    public void Show(int quality)
    {
        Show("ui-item-" + ItemCard.QualityName(quality));
        Parts.Word.Key = "quality_" + ItemCard.QualityName(quality);
    }
}
