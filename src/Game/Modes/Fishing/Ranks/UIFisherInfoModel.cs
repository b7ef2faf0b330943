namespace Game.Modes.Fishing;

/// <param name="info">Null while nothing is known.</param>
public sealed class UIFisherInfoModel(FisherInfoModel? info) : UIModel
{
    public FisherInfoModel? Info => info;
}
