/*
 * Values of a shop package's Label column, None being the default.
 */
namespace Game.Meta;

public enum ShopPackageLabelType
{
    None = 0,
    New = 1,
    Hot = 2,
}
