namespace Game.Growth;

/// <summary>Without a receiving day the screen is only for looking.</summary>
public sealed class UICheckInModel(int receivingDay = 0) : UIModel
{
    public int ReceivingDay { get; } = receivingDay;
}
