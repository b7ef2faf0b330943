namespace Game.Modes.Fishing;

public sealed class UIFisherInfoModel(FisherInfoModel info) : UIModel
{
    public FisherInfoModel Info => info;
}
