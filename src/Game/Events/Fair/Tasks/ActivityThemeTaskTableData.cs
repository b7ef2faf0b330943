/*
 * Adds the theme type to a task row; ActivityThemeTaskSystem selects a type's chain by it.
 */
namespace Game.Events.Fair;

[TaskTable(TaskModuleEnum.ActivityThemeTask, "activity_theme_task")]
public sealed class ActivityThemeTaskTableData : TaskTableData
{
    public int themeType { get; private set; }

    public override void Read(TableDatas.RowHandle row)
    {
        base.Read(row);
        themeType = Number(row, "ThemeType");
    }
}
