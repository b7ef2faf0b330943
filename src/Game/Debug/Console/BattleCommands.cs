/*
 * Lets the console change units and global switches of the running fight and print how attribute
 * values come about. Handlers are tied to CommandType members by the Runs attribute and take their
 * arguments by position. Two of them set the protection switches through Protect, and those that
 * need a particular unit go through FindUnit, which gives null when there is none. The output
 * commands write their results back to the CommandRun.
 */
using static Game.Debug.CommandType;

namespace Game.Debug;

// Units, attributes and the clock of the fight.
internal static class BattleCommands
{
    private const int SlowestFrameRate = 10;
    private const int FastestFrameRate = 120;

    [Runs(不承受伤害)]
    private static void TakeNoDamage(CommandRun run) => Protect(isLocked: true, isUnstoppable: false);

    [Runs(无敌)]
    private static void BeInvincible(CommandRun run)
    {
        // Without a number the command counts as 1, full protection. A number outside 0 to 3
        // matches no case and leaves both switches as they were.
        switch (run.TryInt(0) ?? 1)
        {
            case 0: Protect(isLocked: false, isUnstoppable: false); break;
            case 1: Protect(isLocked: true, isUnstoppable: true); break;
            case 2: Protect(isLocked: true, isUnstoppable: false); break;
            case 3: Protect(isLocked: false, isUnstoppable: true); break;
        }
    }

    [Runs(变更属性)]
    private static void OperationProperty(CommandRun run)
    {
        // The fourth argument names a unit by id; with fewer than four the main role is changed.
        // If the unit or the property is not found, nothing is written.
        var target = run.Count < 4 ? SystemsManager.Current.MainRoleProperty : FindUnit(run.TryInt(3))?.SpriteProperties;
        target?.FindProperty(run.TryInt(0) ?? 0)?.value = OperationData.Create(run.TryInt(1) ?? 0, run.TryInt(2) ?? 0);
    }

    [Runs(输出_系统提供属性参数列表)]
    private static void OutputAttributeParameters(CommandRun run)
    {
        var (roleType, attributeID, roleTableID) = (run.Int(0), run.Int(1), run.IntOr(2, -1));
        var provided = new List<AttributeFormulaParameters>();
        var asPartner = GameConstants.SET_PARTNER_TAG.Contains(roleType);
        // A partner role also collects what is provided for the general partner type, which comes
        // first in the list and so in the printed numbering.
        foreach (var type in asPartner ? [GameConstants.SPRITE_TYPE_BIOLOGY_PARTNER, roleType] : new[] { roleType })
        {
            // OfType drops the nulls of providers that have nothing for this attribute, before
            // IsValidParameters is called on the rest.
            provided.AddRange(SystemsManager.Current.Registry.SystemsDic.Values
                .Select(provider => provider.GetAttributeFormulaParameters(type, attributeID, roleTableID))
                .OfType<AttributeFormulaParameters>()
                .Where(record => record.IsValidParameters()));
        }

        var summary = AttributeFormulaParameters.GetInstance(attributeID, SystemType_AttributeRelated.Summary);
        // The summary must hold every record before Calculate turns it into the printed total.
        provided.ForEach(summary.Add2Self);
        run.PrintLine(AttributeCalculationFormula.Calculate(summary).ToString1(2));
        run.PrintLine($"角色类型 = {roleType}, 属性ID = {attributeID}, 角色表ID = {roleTableID}");
        for (var i = 0; i < provided.Count; i++)
        {
            run.PrintLine($"({i + 1}). >>> {provided[i].ToString(withAttributeID: false)}");
        }

        // Recycled only after its last use; the summary must not be touched below this line.
        summary.Recycle();
    }

    [Runs(输出_场内角色属性值列表)]
    private static void OutputSpriteProperties(CommandRun run)
    {
        var (roleType, tableID) = (run.Int(0), run.Int(1));
        run.PrintLine($"角色类型 = {roleType}, 角色表ID = {tableID}");
        // Stops at the first unit with the table id, so further units of the same kind are not
        // printed. Without a match only the heading appears.
        foreach (var id in GameServer.GetInstance().SpriteHelper?.GetSpriteIDs(roleType) ?? default)
        {
            if (FindUnit(id) is { } unit && unit.TableId == tableID)
            {
                run.Print($"{unit.SpriteProperties}");
                return;
            }
        }
    }

    [Runs(装备的技能)]
    private static void ShowEquipedSkillIds(CommandRun run) =>
        run.Print($"{GameServer.GetInstance().SlimeProtagonist?.CurRoleSprite?.skillManager}");

    [Runs(调整倍速速率)]
    private static void AdjustSpeed(CommandRun run) =>
        GameExternalAttachmentDebug.SpeedAdjustment(run.Text(0) == "1", run.Decimal(1));

    [Runs(FPS)]
    private static void SetFrameRate(CommandRun run)
    {
        // Both limits are included: 10 and 120 are applied, while 121 or a missing number leaves
        // the frame rate alone.
        if (run.TryInt(0) is >= SlowestFrameRate and <= FastestFrameRate and var rate)
        {
            Time.TargetFrameRate = rate;
        }
    }

    private static BaseSprite? FindUnit(int? id) => id is { } known ? GameServer.GetInstance().SpriteHelper?.GetSprite(known) : null;

    /// <summary>
    /// Sets both switches at once, so the latest command replaces the earlier one: 不承受伤害 after 无敌 1
    /// keeps the health lock but turns unstoppable off.
    /// </summary>
    private static void Protect(bool isLocked, bool isUnstoppable) =>
        (GameConstants.DEBUG_GM_LOCK_ROLE_HP, GameConstants.DEBUG_GM_UNSTOPPABLE) = (isLocked, isUnstoppable);
}
