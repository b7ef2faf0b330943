/*
 * Tells the odds popup which prop type's summon chances to list.
 */
namespace Game.Meta;

public sealed class UIShop_ChanceMsgModel(int propType) : UIModel
{
    public int PropType { get; } = propType;
}
