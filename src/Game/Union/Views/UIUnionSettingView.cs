/*
 * Shows the union's settings as they stand and opens one editor for all of them. The buttons
 * differ only in the UnionSettingType handed to UIUnionSubSettingView, which does the changing.
 * New values appear here when the union's update message makes UnionView call
 * RefreshLocalizationFunction.
 */
namespace Game.Union;

/// <summary>The union's flag, name, notice and terms of joining, each with the way to change it.</summary>
public sealed class UIUnionSettingView : UnionView<UIUnionSettingComponents>
{
    protected override void OnLoadedFunction()
    {
        Ui.EditIcon.Clicked.Add(() => Edit(UnionSettingType.Icon));
        Ui.EditName.Clicked.Add(() => Edit(UnionSettingType.Name));
        Ui.EditNotice.Clicked.Add(() => Edit(UnionSettingType.Notice));
        Ui.EditCondition.Clicked.Add(() => Edit(UnionSettingType.Condition));
    }

    protected override void RefreshLocalizationFunction()
    {
        var union = Union.baseInfo;
        Ui.Flag.Show(UnionTableDatas.GetFlag(union.Icon));
        Ui.UnionName.Text = union.Name;
        Ui.Notice.Text = UnionTableDatas.NoticeOf(union);
        // Counts the stored notice, not the text that NoticeOf returns for showing.
        Ui.NoticeTips.Format("联盟本地化key15", union.Notice.Length, UnionTableDatas.MaxNoticeLength);
        Ui.AddCondition.Text = UnionTableDatas.GetJoinModeName(union.AddCondition);
        Ui.LevelCondition.Text = UnionTableDatas.GetLevelConditionDesc(union.LevelCondition);
    }

    private static void Edit(UnionSettingType type) => Views.Open<UIUnionSubSettingView>(new UIUnionSubSettingModel(type));
}
