/*
 * Lets the player choose an amount of universal fragments and exchanges them for the same number
 * of a hero's pieces. Buttons, long presses and typing all end in SetCount, which keeps
 * CurrentCount, the two item counts and the input field in step. The convert button spends the
 * currency first, and only a successful spend leads to the pieces and the reward pop-up.
 */
namespace Game.Roles;

/// <summary>Turns universal fragments into pieces of one hero, one for one.</summary>
public sealed class UIRoleConvertFragmentsView : UIBaseView<UIRoleConvertFragmentsComponents, UIRoleConvertFragmentsModel>
{
    private const int CurrencyType = GameConstants.CURRENCY_TYPE_UNIVERSAL_ROLE_FRAGMENT;
    private const float TimeSpaceOfHandleOnce = 0.2f;

    public int MaxCount { get; private set; }

    public int CurrentCount { get; private set; }

    private int PiecesOfUse => SystemsManager.GetInstance().roleSystem.PiecesOfUse(Model.RoleID);

    public override UIModel CreateSample() => new UIRoleConvertFragmentsModel(RoleSamples.GrowHeroes(), needFragments: 12);

    protected override void OnLoadedFunction()
    {
        WireStep(Ui.Minus, -1);
        WireStep(Ui.Plus, +1);
        Ui.Max.Clicked.Add(() => SetCount(MaxCount));
        Ui.Amount.Changed.Add(_ => OnTyped(Ui.Amount.Value));
        // When editing ends, the valid count is written back over text that could not be parsed.
        Ui.Amount.EditEnded.Add(_ => SetCount(CurrentCount));
        Ui.Convert.Clicked.Add(OnClickConvertButton);
    }

    protected override void OnOpenFunction()
    {
        // A balance too large for an int becomes int.MaxValue instead of wrapping round.
        MaxCount = int.CreateSaturating(CoinProxy.GetInstance().GetNumber(CurrencyType));
        Ui.Given.Show(DropContentItemType.Currency, CurrencyType);
        Ui.Received.Show(DropContentItemType.RolePiece, Model.RoleID);
        // Starts with the wish, capped by what is held: a wish of 12 with 5 held gives 5. It
        // starts at 0 without a wish or with fewer than 2 held.
        SetCount(MaxCount >= 2 ? Math.Min(MaxCount, Model.NeedFragments) : 0);
    }

    protected override void RefreshLocalizationFunction()
    {
        var hero = RoleTexts.Name(Model.RoleID);
        Ui.GivenName.Key = CurrencyHelper.GetCurrencyNameKey(CurrencyType);
        Ui.ReceivedName.Text = hero;
        if (PiecesOfUse > 0)
        {
            var isForNextStar = Model.NeedFragments > 0;
            Ui.Description.Format(
                isForNextStar ? "万能碎片兑换弹窗内容" : "role_convert_any", MaxCount, isForNextStar ? Model.NeedFragments : PiecesOfUse, hero);
        }
        else
        {
            Ui.Description.Format("role_needs_no_pieces", hero);
        }

        var isOwned = RoleProxy.GetInstance().IsOwnThisRole(Model.RoleID);
        // Owned heroes have no wait. For others it is the time left until the hero unlocks; at
        // zero or below, converting is allowed.
        var wait = isOwned ? 0 : RoleProxy.GetRoleUnlockTime(Model.RoleID) - TimeHelper.GetTimeStamp();
        Ui.Convert.Interactable = wait <= 0;
        Ui.Convert.Text = wait > 0
            ? Localization.Format("万能碎片兑换未到时间", TimeHelper.GeneralTimeFormat_3Parts(wait))
            : Localization.Format("按钮使用");
    }

    private void WireStep(Button button, int step)
    {
        void Step() => SetCount(CurrentCount + step);
        button.Clicked.Add(Step);
        LongPressListener.Repeat(button, Step, TimeSpaceOfHandleOnce, TimeSpaceOfHandleOnce);
    }

    private void SetCount(int count)
    {
        // The count is stored as given; the limits lie in the button states set here and in
        // OnTyped.
        CurrentCount = count;
        Ui.Minus.Interactable = count > 1;
        Ui.Plus.Interactable = count < MaxCount;
        Ui.Given.Count.Text = Ui.Received.Count.Text = $"{count}";
        Ui.Amount.ShowAmount(count);
    }

    /// <summary>
    /// The lower bound is applied first, so the cap wins: with 30 held, 0 becomes 1 and 500 becomes
    /// 30, but with none held the result is 0. Text that is not a number keeps the current count.
    /// </summary>
    private void OnTyped(string text) =>
        SetCount(int.TryParse(text, out var typed) ? Math.Min(Math.Max(typed, 1), MaxCount) : CurrentCount);

    private void OnClickConvertButton()
    {
        // A count of 0 is refused before TrySpend is reached, and a refusal leaves the pop-up
        // open.
        if (CurrentCount <= 0 || !CoinProxy.GetInstance().TrySpend(CurrencyType, CurrentCount, CurrencyObtainPass.角色碎片兑换))
        {
            Ui.Amount.Refuse();
            return;
        }

        // Takes CurrentCount before SetCount(0) clears it; built later, the reward would hold 0
        // pieces.
        var pieces = new DropResultItem(DropContentItemType.RolePiece, Model.RoleID, CurrentCount);
        SetCount(0);
        CloseSelf();
        RoleProxy.GetInstance().AddRolePiece(pieces.ID, pieces.Count32);
        UICommonTools.ShowRewards(new DropResult([pieces]));
    }
}
