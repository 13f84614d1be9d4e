// A row of the table "BannerInfo".
