namespace Zelk;

sealed record DeviceText(string Russian, string Spanish, string French, string Polish, string Chinese, string Italian, string English)
{
    /// <param name="lang">Two letters. Whoever speaks none of these reads English.</param>
    public string In(string lang) => lang switch
    {
        "ru" => Russian,
        "es" => Spanish,
        "fr" => French,
        "pl" => Polish,
        "zh" => Chinese,
        "it" => Italian,
        _ => English,
    };
}
