/*
 * Edits one setting of the union, picked by Model.Type, which decides the page, the title, the
 * button and the request. OnOpenFunction empties the texts and loads the present flag and terms;
 * ShowConfirm sets the buttons again after each change of text, each minute and each refresh. Ok
 * and Pay both lead to Confirm, which closes the view only if Apply returns true. Rename and
 * Announce test their input themselves and do not rely on the state of the buttons.
 */
namespace Game.Union;

/// <summary>Changes one thing about the union.</summary>
public sealed class UIUnionSubSettingView : UIBaseView<UIUnionSubSettingComponents, UIUnionSubSettingModel>
{
    private static UnionProxy Union => UnionProxy.GetInstance();

    /// <summary>
    /// Whole minutes, rounded down: 119 seconds give 1, 59 give 0.
    /// </summary>
    private static long NoticeMinutesLeft => Union.NoticeSecondsLeft / TimeHelper.SecondsPerMinute;

    public override UIModel CreateSample()
    {
        Union.ShowSample();
        return new UIUnionSubSettingModel(UnionSettingType.Condition);
    }

    protected override void OnLoadedFunction()
    {
        (Ui.In_Name.Limit, Ui.In_Notice.Limit) = (UnionTableDatas.MaxNameLength, UnionTableDatas.MaxNoticeLength);
        Ui.In_Name.Changed.Add(_ => ShowConfirm());
        Ui.In_Notice.Changed.Add(_ => ShowConfirm());
        Ui.Ok.Clicked.Add(Confirm);
        Ui.Pay.Clicked.Add(Confirm);
    }

    protected override void OnOpenFunction()
    {
        MSG_UNION_QUIT.Listen(OpenScope, CloseSelf);
        Ui.In_Name.Value = Ui.In_Notice.Value = "";
        Ui.Flags.Show(Union.baseInfo.Icon);
        // The position in the list is the join mode itself, which SetTerms compares and sends as
        // it is.
        Ui.Dropdown_AddCondition.Options = [UnionTableDatas.GetJoinModeName(0), UnionTableDatas.GetJoinModeName(1)];
        Ui.Dropdown_AddCondition.SetSilently(Union.baseInfo.AddCondition);
        // One option more than UnionLevelTable has rows: with 10 rows the conditions run from 0 to
        // 10, and the position is again the value sent.
        Ui.Dropdown_LevelCondition.Options =
            [.. Enumerable.Range(0, Rows<UnionLevelTable>.All.Count + 1).Select(UnionTableDatas.GetLevelConditionDesc)];
        Ui.Dropdown_LevelCondition.SetSilently(Union.baseInfo.LevelCondition);
        // The wait for a notice is told in minutes, so a redraw each minute keeps it current.
        OpenScope.Every(TimeHelper.SecondsPerMinute * TimeHelper.MillisecondsPerSecond, ShowConfirm);
    }

    protected override void RefreshLocalizationFunction()
    {
        Ui.NamePage.Active = Model.Type == UnionSettingType.Name;
        Ui.NoticePage.Active = Model.Type == UnionSettingType.Notice;
        Ui.Flags.Active = Model.Type == UnionSettingType.Icon;
        Ui.ConditionGroup.Active = Model.Type == UnionSettingType.Condition;
        Ui.Panel.TitleKey = Model.Type switch
        {
            UnionSettingType.Name => "联盟本地化key9",
            UnionSettingType.Notice => "联盟本地化key12",
            UnionSettingType.Condition => "联盟本地化key16",
            _ => "union_flag",
        };
        ShowConfirm();
    }

    protected override void UpdateFunction(float deltaTime)
    {
        Ui.AddArrow.LocalRotation = Ui.Dropdown_AddCondition.IsOpen ? 0 : 180;
        Ui.LevelArrow.LocalRotation = Ui.Dropdown_LevelCondition.IsOpen ? 0 : 180;
    }

    /// <summary>
    /// Shows Pay for a rename that has a price and Ok for all else, then gives both the reason why
    /// they must rest, or null if there is none.
    /// </summary>
    private void ShowConfirm()
    {
        var hasPrice = Model.Type == UnionSettingType.Name && Union.RenamePrice > 0;
        (Ui.Ok.Active, Ui.Pay.Active) = (!hasPrice, hasPrice);
        Ui.Pay.Show(GameConstants.CURRENCY_TYPE_BLUE_DIAMOND, Union.RenamePrice);
        UIHelper.SetText(Ui.OkTips, Model.Type switch
        {
            UnionSettingType.Name when !hasPrice => Localization.Format("联盟本地化key11"),
            UnionSettingType.Notice when NoticeMinutesLeft > 0 => Localization.Format("联盟本地化key14", NoticeMinutesLeft),
            _ => "",
        });
        // The first arm that fits wins, so the wait for a notice is told before an empty text is.
        var reason = Model.Type switch
        {
            UnionSettingType.Name when VisibleName.Of(Ui.In_Name.Value) == "" => "联盟创建提示key1",
            UnionSettingType.Notice when NoticeMinutesLeft > 0 => "联盟本地化key14",
            UnionSettingType.Notice when string.IsNullOrWhiteSpace(Ui.In_Notice.Value) => "rest_write",
            _ => null,
        };
        Ui.Ok.RestsFor(reason, NoticeMinutesLeft);
        Ui.Pay.RestsFor(reason);
    }

    private void Confirm()
    {
        if (Apply())
        {
            CloseSelf();
        }
    }

    /// <summary>
    /// True means that the view may close, not that anything was changed: unaltered terms return
    /// true as well.
    /// </summary>
    private bool Apply()
    {
        switch (Model.Type)
        {
            case UnionSettingType.Name:
                return Rename(VisibleName.Of(Ui.In_Name.Value));
            case UnionSettingType.Notice:
                return Announce(Ui.In_Notice.Value.TrimEnd());
            case UnionSettingType.Icon:
                Union.SetIcon(Ui.Flags.Chosen);
                return true;
            default:
                SetTerms(Ui.Dropdown_AddCondition.Index, Ui.Dropdown_LevelCondition.Index);
                return true;
        }
    }

    private static bool Rename(string name)
    {
        // An empty name skips the price check, so it fails without the tip about diamonds.
        if (name != "" && !CoinProxy.GetInstance().CanAfford(GameConstants.CURRENCY_TYPE_BLUE_DIAMOND, Union.RenamePrice))
        {
            UICommonTools.ShowTips("蓝钻不足");
            return false;
        }

        if (name != "")
        {
            Union.SetName(name);
        }

        return name != "";
    }

    private static bool Announce(string notice)
    {
        // Tests seconds, where the button goes by whole minutes: with 30 seconds left the minutes
        // are already 0, but nothing is sent and the view stays open.
        var isReady = notice != "" && Union.NoticeSecondsLeft <= 0;
        if (isReady)
        {
            Union.SetNotice(notice);
        }

        return isReady;
    }

    /// <summary>
    /// Mode and level are compared with the stored terms one by one, so that only what differs is
    /// sent.
    /// </summary>
    private static void SetTerms(int mode, int levelCondition)
    {
        var union = Union.baseInfo;
        if (mode != union.AddCondition)
        {
            Union.SetAddCondition(mode);
        }

        if (levelCondition != union.LevelCondition)
        {
            Union.SetCondition(levelCondition);
        }
    }
}
