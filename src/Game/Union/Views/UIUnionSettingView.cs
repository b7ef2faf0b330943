namespace Game.Union;

/// <summary>The union's flag, name, notice and terms of joining. Each is changed by itself, where it stands.</summary>
public sealed class UIUnionSettingView : UnionView<UIUnionSettingComponents>
{
    protected override void OnLoadedFunction()
    {
        (Ui.NameField.Limit, Ui.NoticeField.Limit) = (UnionTableDatas.MaxNameLength, UnionTableDatas.MaxNoticeLength);
        Ui.NameField.Changed.Add(_ => ShowButtons());
        Ui.NoticeField.Changed.Add(_ => ShowButtons());
        Ui.Flags.Changed.Add(id => Union.ReqUnionInfo_Setting(UnionSettingType.Icon, id));
        Ui.JoinMode.Changed.Add(mode => Union.ReqUnionInfo_Setting(UnionSettingType.Add, mode));
        Ui.LevelLimit.Changed.Add(id => Union.ReqUnionInfo_Setting(UnionSettingType.Condition, id));
        Ui.Rename.Clicked.Add(Rename);
        Ui.Announce.Clicked.Add(() => Save(UnionSettingType.Notice, Ui.NoticeField));
    }

    protected override void OnOpened()
    {
        Ui.NameField.Value = Ui.NoticeField.Value = "";
        OpenScope.EverySecond(ShowButtons);
    }

    protected override void RefreshLocalizationFunction()
    {
        var union = Union.baseInfo;
        Ui.Banner.Show(union);
        Ui.Flags.Show(union.Icon);
        Ui.Notice.Text = UnionTableDatas.NoticeOf(union);
        Ui.JoinMode.Options = [UnionTableDatas.GetJoinModeName(0), UnionTableDatas.GetJoinModeName(1)];
        Ui.JoinMode.SetSilently(union.AddCondition);
        Ui.LevelLimit.Options =
            [.. Enumerable.Range(0, UnionTableDatas.RestrictionCount + 1).Select(UnionTableDatas.GetLevelConditionDesc)];
        Ui.LevelLimit.SetSilently(union.LevelCondition);
        ShowButtons();
    }

    private static void Save(UnionSettingType type, TextField field) =>
        Union.ReqUnionInfo_Setting(type, field.Value.Trim(), () => field.Value = "");

    private void Rename()
    {
        if (!CoinProxy.GetInstance().CanAfford(GameConstants.CURRENCY_TYPE_BLUE_DIAMOND, Union.RenamePrice))
        {
            UICommonTools.ShowTips("蓝钻不足");
            return;
        }

        Save(UnionSettingType.Name, Ui.NameField);
    }

    private void ShowButtons()
    {
        var hasName = Ui.NameField.Value.Trim() != "";
        Ui.Rename.Interactable = hasName;
        if (Union.RenamePrice > 0)
        {
            Ui.Rename.Show(GameConstants.CURRENCY_TYPE_BLUE_DIAMOND, Union.RenamePrice);
        }
        else
        {
            Ui.Rename.ShowText(Localization.Format("联盟本地化key11"));
        }

        var wait = Union.NoticeSecondsLeft;
        Ui.Announce.Interactable = wait == 0 && Ui.NoticeField.Value.Trim() != "";
        Ui.NoticeNote.Text = wait > 0
            ? Localization.Format("联盟本地化key14", (wait + TimeHelper.SecondsPerMinute - 1) / TimeHelper.SecondsPerMinute)
            : Localization.Format("联盟本地化key15", Ui.NoticeField.Value.Length, UnionTableDatas.MaxNoticeLength);
    }
}
