// Pictures that players can choose for themselves.
