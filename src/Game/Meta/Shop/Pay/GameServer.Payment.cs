/*
 * Gives features the store controller, narrowed to what IPaymentProxy offers.
 */
namespace Game.Core;

public sealed partial class GameServer
{
    public IPaymentProxy PaymentProxy => StorePaymentController.GetInstance();
}
