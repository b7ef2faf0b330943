/*
 * Tells the role screen which of its three sheets to open on, turning the jump IDs of the two
 * heroes into sheet indexes and a null or other ID into null.
 */
namespace Game.Events.Fair;

public sealed class UIActivityThemeRoleMainModel : UIModel
{
    public const int BasicRole = 0;
    public const int SpecialRole = 1;
    public const int StarTargets = 2;

    /// <summary>The sheet to open on; null lets the screen choose.</summary>
    public int? Display_Toggle_Index { get; init; }

    public static UIActivityThemeRoleMainModel For(string? jumpID) => new()
    {
        Display_Toggle_Index = jumpID switch
        {
            GameConstants.Game_Interface_Activity_Theme_Basic_Role => BasicRole,
            GameConstants.Game_Interface_Activity_Theme_Special_Role => SpecialRole,
            _ => null,
        },
    };
}
