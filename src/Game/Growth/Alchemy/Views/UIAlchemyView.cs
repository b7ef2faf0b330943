/*
 * Hosts the brewing page and the shop page and offers the daily elixir. While open it listens for
 * MSG_ALCHEMY_VIEW_REFRESH, so any change to the alchemy redraws both pages, the hidden one
 * included. UpdateFunction keeps the countdowns going between those messages. Receive is also used
 * by UIAlchemyVipView, so both grants ask the same question.
 */
using static Game.Config.GameConstants;

namespace Game.Growth;

/// <summary>The fizz kitchen: the daily elixir above, and below it the page that brews and the page that sells.</summary>
public sealed class UIAlchemyView : UIBaseView<UIAlchemyComponents>
{
    private const int HelpParagraphs = 4;

    /// <summary>
    /// The second whose times are on screen, so that UpdateFunction, called with a frame's delta,
    /// rewrites the texts once a second.
    /// </summary>
    private long _shownSecond;

    private static AlchemySystem Alchemy => AlchemySystem.GetInstance();

    /// <summary>Takes a daily grant, asking first when some of it would be lost.</summary>
    public static void Receive(Func<bool, Vector2, bool> grant, Vector2 position)
    {
        // The first try is unforced, and false means that the grant would not fit. Nothing has
        // been taken then, so a player who does not confirm can still receive it later.
        if (grant(false, position))
        {
            MSG_ALCHEMY_VIEW_REFRESH.Post();
            return;
        }

        UIInfoConfirmView.Ask("炼金药剂超出弹窗标题", Localization.Format("炼金药剂超出弹窗描述", Alchemy.ReceiveMaxCount()), () =>
        {
            grant(true, position);
            MSG_ALCHEMY_VIEW_REFRESH.Post();
        }, isGrave: true);
    }

    /// <summary>
    /// Opens the system and adds 160 elixir, so that a sample of the view has something to show.
    /// </summary>
    public override UIModel? CreateSample()
    {
        SystemManagement.GetInstance().OpenSystemByGM(AlchemySystem.SYSTEM_ID);
        CoinProxy.GetInstance().Gain(CURRENCY_TYPE_ALCHEMY, 160, CurrencyObtainPass.Default);
        return null;
    }

    protected override void OnLoadedFunction()
    {
        Ui.Receive.Clicked.Add(() => Receive(Alchemy.OnReceive, Ui.Receive.Position));
        Ui.Vip.Clicked.Add(() => UIManager.GetInstance().Open<UIAlchemyVipView>());
        Ui.Help.Clicked.Add(ShowHelp);
        Ui.BrewTab.Clicked.Add(() => ShowPage(isBrew: true));
        Ui.ShopTab.Clicked.Add(() => ShowPage(isBrew: false));
        Ui.Shop.Granted.Add(item => Ui.Rewards.Display(item));
    }

    protected override void OnOpenFunction()
    {
        MSG_ALCHEMY_VIEW_REFRESH.Listen(OpenScope, RefreshLocalizationFunction);
        // The view starts on the brewing page each time it opens, whichever page was shown before.
        ShowPage(isBrew: true);
    }

    protected override void RefreshLocalizationFunction()
    {
        Ui.Receive.Active = !Alchemy.HasReceived;
        Ui.Tomorrow.Active = Alchemy.HasReceived;
        Ui.ReceiveCount.Text = $"+{Alchemy.ReceiveCountNormal}";
        Ui.ReceiveDot.ActiveValue = true;
        Ui.VipIcon.Grey = !Alchemy.IsVip;
        Ui.VipDot.ActiveValue = Alchemy.ReceiveCountVip > 0;
        Ui.BrewDot.ActiveValue = Alchemy.GetSlimeState() == AlchemySystem.SlimeState.DONE;
        Ui.Brew.Refresh();
        Ui.Shop.Refresh();
        // The pages' Refresh methods leave their countdowns alone, so these are written here and
        // not a second later.
        ShowTimes();
    }

    protected override void UpdateFunction(float deltaTime)
    {
        if (_shownSecond != TimeHelper.GetTimeStamp())
        {
            ShowTimes();
        }
    }

    private static void ShowHelp()
    {
        // Gives the numbers 1 to 4, so the text keys end in 101 to 104. Each text is offered the
        // elixir cap as its argument.
        var paragraphs = Enumerable.Range(1, HelpParagraphs)
            .Select(number => Localization.Format($"炼金说明文字10{number}", Alchemy.ReceiveMaxCount()));
        UIInfoTextScrollView.Show("炼金说明弹窗标题", string.Join("\n\n", paragraphs));
    }

    private void ShowTimes()
    {
        _shownSecond = TimeHelper.GetTimeStamp();
        Ui.TomorrowTime.Text = Alchemy.GetShopTime();
        Ui.Brew.ShowTime();
        Ui.Shop.ShowTime();
    }

    private void ShowPage(bool isBrew)
    {
        // Set silently, because the tabs' own clicks lead to this method.
        Ui.BrewTab.SetSilently(isBrew);
        Ui.ShopTab.SetSilently(!isBrew);
        Ui.Brew.Active = isBrew;
        Ui.Shop.Active = !isBrew;
        (isBrew ? Ui.Brew : (Widget)Ui.Shop).SlideIn();
    }
}
