/*
 * Lets the player type a new nickname, checks it and stores it. The confirm button and the input's
 * submit both end in Confirm, which compares Typed with the current name, checks the length, saves
 * the name, closes the view and only then grants the first gift if it is still due.
 */
namespace Game.Home;

/// <summary>Asks for a new nickname; the first one earns a small gift.</summary>
public sealed class UIRenameView : UIBaseView<UIRenameComponents>
{
    private const int ShortestName = 3;

    private static PlayerInfoProxy Profile => PlayerInfoProxy.GetInstance();

    private static RTSPlayerData Record => Player.GetInstance().PlayerData;

    private static DropResultItem Gift =>
        new(DropContentItemType.Currency, Player.ModifyNickNameAwardType, Player.ModifyNickNameAwardCount);

    private string Typed => VisibleName.Of(Ui.Input.Value);

    protected override void OnLoadedFunction()
    {
        Ui.Input.Changed.Add(_ => Ui.Confirm.RestsFor(Typed != Profile.NickName ? null : "rename_same"));
        Ui.Input.Submitted.Add(_ => Confirm());
        Ui.Confirm.Clicked.Add(Confirm);
        Ui.Cancel.Clicked.Add(Dismiss);
    }

    protected override void OnOpenFunction()
    {
        // Set silently, so the Changed handler does not run; the next line therefore puts the
        // button to rest by hand.
        Ui.Input.SetSilently(Profile.NickName);
        Ui.Confirm.RestsFor("rename_same");
        Ui.Gift.Active = !Record.AlreadyCollectFirstModifyNickName;
        Ui.Reward.Show(Gift);
    }

    protected override void OnOpenAnimationDoneFunction() => Ui.Input.Focus();

    private static void GrantFirstGift()
    {
        if (Record.AlreadyCollectFirstModifyNickName)
        {
            return;
        }

        // The property builds a new item on each read, so one copy is kept for both the payment
        // and the reward window.
        var gift = Gift;
        // The mark is set before the coins are paid and the save comes last, so the saved data
        // holds both.
        Record.AlreadyCollectFirstModifyNickName = true;
        CoinProxy.GetInstance().Gain(gift.ID, gift.Count, CurrencyObtainPass.修改昵称奖励);
        UICommonTools.ShowRewards(new DropResult([gift]));
        RTSManager.GetInstance().SaveToServer();
    }

    private void Confirm()
    {
        var name = Typed;
        // Submitting from the input does not pass through the button, so an unchanged name has to
        // be stopped here too.
        if (name == Profile.NickName)
        {
            return;
        }

        // Both limits are allowed lengths: 2 characters are refused and 3 pass. A refusal keeps
        // the view open and returns the focus to the input.
        if (name.Length is < ShortestName or > PvpPlayerInfoModel.LongestNickName)
        {
            UICommonTools.ShowTips("昵称字符违规系统飘字");
            Ui.Field.Refuse();
            Ui.Input.Focus();
            return;
        }

        Profile.NickName = name;
        UICommonTools.ShowTips("成功修改昵称系统飘字");
        CloseSelf();
        GrantFirstGift();
    }
}
