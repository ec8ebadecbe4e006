public partial class uGachaShop : ISample;
