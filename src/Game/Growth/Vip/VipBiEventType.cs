/*
 * Numbers the VIP actions; the number itself is sent as member_triggers.
 */
namespace Game.Growth;

public enum VipBiEventType
{
    OpenViewByMainViewEnterance = 1,
    ReceiveReward = 2,
    ClickQuicklyFarm = 3,
    ClickVipButtonInMiningView = 4,
}
