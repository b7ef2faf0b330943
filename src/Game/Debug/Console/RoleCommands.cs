/*
 * Grants heroes, hero pieces, looks, wings and spirits to the player. Roles and looks can be given
 * one by one or all together, depending on whether a number was typed. The four look commands
 * share one method, which tells them apart by run.Type.
 */
using Game.Events.Fair;
using Game.Events.Holy;
using static Game.Debug.CommandType;
using static Game.Players.HeadProxy;
using static Game.Players.HeadProxy.AvatarTableData;

namespace Game.Debug;

// Heroes, spirits and looks.
internal static class RoleCommands
{
    [Runs(增加主角色)]
    private static void AddRole(CommandRun run)
    {
        // Only a number from 1 up selects a single role; a missing word, zero or a negative number
        // grants them all.
        var roles = run.IntOr(0, -1) is >= 1 and var id ? [id] : RoleTableDatas.GetInstance().RoleIDs;
        foreach (var roleID in roles)
        {
            RoleProxy.GetInstance().AddOneRole(roleID, notify: true);
        }
    }

    [Runs(增加角色碎片)]
    private static void AddRolePiece(CommandRun run)
    {
        var (roleID, count) = (run.Int(0), run.Int(1));
        if (count >= 1)
        {
            RoleProxy.GetInstance().AddRolePiece(roleID, count);
            return;
        }

        // Reached with zero or less: a typed -5 consumes 5 pieces.
        RoleProxy.GetInstance().ConsumeRolePiece(roleID, -count);
    }

    [Runs(RoleMaxLevel)]
    private static void RaiseAllRoles(CommandRun run) => SystemsManager.GetInstance().roleSystem.GM_AddRoleExp();

    [Runs(增加头像样式)]
    [Runs(增加头像框样式)]
    [Runs(增加称号框样式)]
    [Runs(增加昵称颜色样式)]
    private static void AddAvatar(CommandRun run)
    {
        // The distance from the first look command gives the type: 增加头像样式 itself yields 0 + 1 = 1.
        // This holds only while the four commands stay consecutive in CommandType and in the order
        // of AvatarType.
        var type = (AvatarType)(run.Type - 增加头像样式 + 1);
        // Repeated IDs collapse in the set, and an ID without a row matches nothing.
        var wanted = Enumerable.Range(0, run.Count).Select(run.Int).ToHashSet();
        foreach (var look in Rows<AvatarTableData>.All.Where(look => run.Count == 0 ? look.avatarType == type : wanted.Contains(look.id)))
        {
            HeadProxy.GetInstance().AddAvatar(type, look.id);
        }
    }

    [Runs(翅膀)]
    private static void UnlockWing(CommandRun run) => WingProxy.GetInstance().UnlockAvatar(run.Int(0));

    [Runs(添加灵宠碎片)]
    private static void AddSpiritPieces(CommandRun run)
    {
        var (spirit, count) = (HolyRuntime.Current.GetMystic(run.Int(0)), run.Int(1));
        // An unknown spirit is skipped, and a negative count lowers the pieces.
        spirit?.piece += count;
    }

    [Runs(周期主题_获得灵宠)]
    private static void GetThemeSpirit(CommandRun run) => ActivityHolySystem.GM_GetMagicelf(run.Int(0));

    [Runs(周期主题_获得全部灵宠)]
    private static void GetAllThemeSpirits(CommandRun run) => ActivityHolySystem.GM_GetAllMagicelf();
}
